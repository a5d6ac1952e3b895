export { ActivateAccountScreen as default } from '@/auth/activation/ActivateAccountScreen'
