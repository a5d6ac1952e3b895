export { DisplayCurrencyScreen as default } from '@/settings/preferences/DisplayCurrencyScreen'
