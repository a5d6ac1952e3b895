export { TfaScreen as default } from '@/auth/TfaScreen'
