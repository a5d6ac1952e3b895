export { CallbackScreen as default } from '@/auth/social/CallbackScreen'
