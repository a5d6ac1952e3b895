export { ExchangeRedirectPage as default } from '@/exchange/tab/ExchangeRedirectPage'
