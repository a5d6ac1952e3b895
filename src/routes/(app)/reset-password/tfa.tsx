export { ResetTfaScreen as default } from '@/auth/reset/ResetTfaScreen'
