export { DepositDetailsScreen as default } from '@/transfers/bank-details/DepositDetailsScreen'
