export { StartScreen as default } from '@/auth/StartScreen'
