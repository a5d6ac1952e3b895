export { ChangeEmailScreen as default } from '@/settings/email/ChangeEmailScreen'
