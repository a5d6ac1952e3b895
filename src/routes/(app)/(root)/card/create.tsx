export { CardOrderScreen as default } from '@/card/order/CardOrderScreen'
