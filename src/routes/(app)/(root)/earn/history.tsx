export { EarnHistoryPage as default } from '@/earn/savings-history/EarnHistoryPage'
