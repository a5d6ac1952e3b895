export { BorrowStack as default } from '@/borrow/parts/page/BorrowStack'
