export { AddAddressScreen as default } from '@/transfers/add-address/AddAddressScreen'
