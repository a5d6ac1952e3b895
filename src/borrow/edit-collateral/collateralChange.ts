import type { Money } from '@/core/api/readers'

import { type BorrowState, findCreditLine } from '../data/borrowSlice'
import type { CollateralAssetPair } from '../data/collateralPairs'
import type { SecuredFinancing } from '../data/creditLineRecords'

export type CollateralChange = 'add' | 'withdrawal'

/** What the two sheets of a change of the collateral are given. */
export interface CollateralChangeProps {
  line: SecuredFinancing
  /** Its amount is what the wallet can add, or what is pledged. */
  asset: CollateralAssetPair
  collateralType: CollateralChange
  /** Called once the change has been made. */
  submit: (changed: Money) => void
  cancel: () => void
  /** Loads the line and what the wallet can add again. Gives null if that fails. */
  reload: (options?: { withoutErrorAlert: boolean }) => Promise<unknown>
}

/** What the store now holds of an asset: how much the wallet can add, or how much is pledged. */
export function findCollateral(borrow: BorrowState, lineId: string, type: CollateralChange, asset: string) {
  const entries =
    type === 'add'
      ? borrow.availableCollateral?.available_collateral
      : findCreditLine(borrow, lineId)?.collateral
  return entries?.find(({ value }) => value.asset === asset)
}
