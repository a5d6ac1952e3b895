export { FiatWithdrawalScreen as default } from '@/transfers/withdraw-fiat/FiatWithdrawalScreen'
