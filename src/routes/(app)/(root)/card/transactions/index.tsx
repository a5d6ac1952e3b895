export { CardTransactionsScreen as default } from '@/card/transactions/CardTransactionsScreen'
