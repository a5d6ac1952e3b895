export { ThemeScreen as default } from '@/settings/preferences/ThemeScreen'
