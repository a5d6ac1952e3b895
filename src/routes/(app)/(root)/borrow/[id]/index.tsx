export { CreditLineDetailsPage as default } from '@/borrow/details/CreditLineDetailsPage'
