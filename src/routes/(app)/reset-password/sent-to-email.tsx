export { SentToEmailScreen as default } from '@/auth/reset/SentToEmailScreen'
