export { ResetSuccessScreen as default } from '@/auth/reset/ResetSuccessScreen'
