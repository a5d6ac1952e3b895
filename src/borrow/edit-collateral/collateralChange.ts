import type { Money } from '@/core/api/readers'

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
}
