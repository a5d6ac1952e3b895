export { StartScreen as default } from '@/auth/start/StartScreen'
