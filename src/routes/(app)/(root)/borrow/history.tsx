export { AllLinesHistoryPage as default } from '@/borrow/history/AllLinesHistoryPage'
