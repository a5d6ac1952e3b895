export { SessionsScreen as default } from '@/settings/sessions/SessionsScreen'
