export { EarnChooseAssetScreen as default } from '@/earn/choose-asset/EarnChooseAssetScreen'
