export { RepaymentMethodPage as default } from '@/borrow/repayment/RepaymentMethodPage'
