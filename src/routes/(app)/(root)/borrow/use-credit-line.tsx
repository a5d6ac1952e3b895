export { UseCreditLinePage as default } from '@/borrow/draw/UseCreditLinePage'
