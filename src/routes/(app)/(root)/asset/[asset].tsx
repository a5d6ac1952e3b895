export { AssetDetailsScreen as default } from '@/wallet/asset-details/AssetDetailsScreen'
