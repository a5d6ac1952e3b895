export { TfaRequiredScreen as default } from '@/auth/TfaRequiredScreen'
