export { ResetPasswordScreen as default } from '@/auth/reset/ResetPasswordScreen'
