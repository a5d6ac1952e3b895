export { LanguageScreen as default } from '@/auth/LanguageScreen'
