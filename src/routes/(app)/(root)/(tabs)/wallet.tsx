export { WalletScreen as default } from '@/wallet/tab/WalletScreen'
