export { AddressAssetsScreen as default } from '@/transfers/add-address/AddressAssetsScreen'
