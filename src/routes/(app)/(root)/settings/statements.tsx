export { StatementsPage as default } from '@/settings/statements/StatementsPage'
