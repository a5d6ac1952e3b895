export { LanguageScreen as default } from '@/auth/language/LanguageScreen'
