export { ExchangeTabPage as default } from '@/exchange/tab/ExchangeTabPage'
