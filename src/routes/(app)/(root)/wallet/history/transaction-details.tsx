export { TransactionDetailsScreen as default } from '@/wallet/history-details/TransactionDetailsScreen'
