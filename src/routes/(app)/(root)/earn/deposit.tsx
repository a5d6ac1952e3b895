export { EarnDepositScreen as default } from '@/earn/savings-deposit/EarnDepositScreen'
