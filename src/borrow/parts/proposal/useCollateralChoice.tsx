import type { Money } from '@/core/api/readers'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'

import { BottomSheetAddCollateral, type BottomSheetAddCollateralProps } from './BottomSheetAddCollateral'
import {
  type CollateralAssetPair,
  collateralList,
  type CollateralType,
  mergeCollateral,
} from '../../data/collateralPairs'

/**
 * Gives what opens the sheet for one asset of a proposal. The page keeps no list of its own: the sheet's answer is
 * merged into what the server last priced, and `price` asks for the next figures.
 */
export function useCollateralChoice(
  chosen: readonly CollateralAssetPair[],
  price: (collateral: Money[]) => Promise<unknown>,
  sheetProps?: Pick<BottomSheetAddCollateralProps, 'estimateMode' | 'unchosenSubmitButtonText'>,
) {
  const { showBottomSheet, hideBottomSheet } = useBottomSheet()

  return (pair: CollateralAssetPair, type: CollateralType) => {
    async function handleAddCollateral(amount: string) {
      const answer = { asset: pair.collateralData.value.asset, amount }
      if (await price(mergeCollateral(collateralList(chosen), answer, type))) hideBottomSheet()
    }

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
}
