export { AssetChooserScreen as default } from '@/transfers/chooser/AssetChooserScreen'
