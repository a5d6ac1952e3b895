export { AssetSearchScreen as default } from '@/wallet/asset-search/AssetSearchScreen'
