export { TfaRequiredScreen as default } from '@/auth/tfa-required/TfaRequiredScreen'
