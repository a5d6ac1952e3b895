export { AddressConfirmationScreen as default } from '@/transfers/add-address/AddressConfirmationScreen'
