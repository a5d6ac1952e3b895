export { RepayPage as default } from '@/borrow/repayment/RepayPage'
