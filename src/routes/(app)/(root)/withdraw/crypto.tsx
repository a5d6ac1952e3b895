export { CryptoWithdrawalScreen as default } from '@/transfers/withdraw-crypto/CryptoWithdrawalScreen'
