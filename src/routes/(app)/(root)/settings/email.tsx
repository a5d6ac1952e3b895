export { EmailScreen as default } from '@/settings/email/EmailScreen'
