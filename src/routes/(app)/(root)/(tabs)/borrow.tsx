export { BorrowTabPage as default } from '@/borrow/tab/BorrowTabPage'
