export { OpenCreditLinePage as default } from '@/borrow/open/OpenCreditLinePage'
