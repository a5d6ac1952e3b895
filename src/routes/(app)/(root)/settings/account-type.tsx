export { AccountTypeScreen as default } from '@/settings/account-type/AccountTypeScreen'
