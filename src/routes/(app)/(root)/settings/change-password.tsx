export { ChangePasswordScreen as default } from '@/settings/password/ChangePasswordScreen'
