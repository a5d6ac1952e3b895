export { EditCollateralPage as default } from '@/borrow/edit-collateral/EditCollateralPage'
