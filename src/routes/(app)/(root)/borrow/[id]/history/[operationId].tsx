export { OperationDetailsPage as default } from '@/borrow/history/OperationDetailsPage'
