export { ConfirmEmailScreen as default } from '@/settings/email/ConfirmEmailScreen'
