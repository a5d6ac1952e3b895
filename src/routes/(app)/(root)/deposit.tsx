export { DepositScreen as default } from '@/transfers/deposit/DepositScreen'
