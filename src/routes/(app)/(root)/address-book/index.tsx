export { AddressBookScreen as default } from '@/transfers/address-book/AddressBookScreen'
