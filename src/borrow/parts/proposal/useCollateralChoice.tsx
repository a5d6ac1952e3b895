import { useRef } from 'react'

import type { Money } from '@/core/api/readers'
import { getState } from '@/core/state'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'

import { BottomSheetAddCollateral, type BottomSheetAddCollateralProps } from './BottomSheetAddCollateral'
import {
  type CollateralAssetPair,
  collateralList,
  type CollateralType,
  mergeCollateral,
} from '../../data/collateralPairs'

/**
 * The collateral of a proposal. The page keeps no list of its own: a sheet's answer is merged into what the server
 * last priced, and `price` asks for the next figures.
 */
export function useCollateralChoice(
  proposal: 'currentPreview' | 'currentEstimate',
  price: (collateral: Money[]) => Promise<unknown>,
  sheetProps?: Pick<BottomSheetAddCollateralProps, 'estimateMode' | 'unchosenSubmitButtonText'>,
) {
  const { showBottomSheet } = useBottomSheet()
  const last = useRef<Promise<unknown>>(undefined)

  // One request at a time, each built on the answer before it: a late answer would undo a newer pledge.
  function priceInTurn(change: (chosen: Money[]) => Money[]) {
    last.current = Promise.resolve(last.current).then(() =>
      price(change(collateralList(getState().borrowStore[proposal]?.pledged_collateral ?? []))),
    )
    return last.current
  }

  /** Opens the sheet for one asset. */
  function choose(pair: CollateralAssetPair, type: CollateralType) {
    const handleAddCollateral = (amount: string) =>
      priceInTurn((chosen) =>
        mergeCollateral(chosen, { asset: pair.collateralData.value.asset, amount }, type),
      )

    showBottomSheet('component', {
      component: (
        <BottomSheetAddCollateral
          asset={pair}
          collateralType={type}
          submit={handleAddCollateral}
          {...sheetProps}
        />
      ),
    })
  }

  return { choose, reprice: () => priceInTurn((chosen) => chosen) }
}
