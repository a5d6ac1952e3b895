export { SettingsScreen as default } from '@/settings/profile/SettingsScreen'
