export { EstimatePage as default } from '@/borrow/estimate/EstimatePage'
