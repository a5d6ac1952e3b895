export { TfaScreen as default } from '@/auth/sign-in/TfaScreen'
