export { CreditLineHistoryPage as default } from '@/borrow/history/CreditLineHistoryPage'
