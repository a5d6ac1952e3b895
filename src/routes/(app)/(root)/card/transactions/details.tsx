export { CardTransactionScreen as default } from '@/card/transactions/CardTransactionScreen'
