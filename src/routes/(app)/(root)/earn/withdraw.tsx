export { EarnWithdrawScreen as default } from '@/earn/savings-withdrawal/EarnWithdrawScreen'
