export { PaymentDetailsScreen as default } from '@/wallet/history-details/PaymentDetailsScreen'
