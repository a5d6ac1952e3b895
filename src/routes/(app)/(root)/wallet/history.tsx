export { WalletHistoryScreen as default } from '@/wallet/history/WalletHistoryScreen'
