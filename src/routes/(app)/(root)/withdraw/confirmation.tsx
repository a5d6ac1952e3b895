export { WithdrawalConfirmationScreen as default } from '@/transfers/withdrawal/WithdrawalConfirmationScreen'
