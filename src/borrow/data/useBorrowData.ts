/*
 * Joins the borrow slice, the lending assets and the request functions into one object. Collateral
 * entries are paired with their asset records on each render, so the paired lists stay empty until
 * the assets have loaded. Without an overview the filtered assets are empty too.
 */
import { useAppSelector } from '@/core/state'
import { useAssetsList } from '@/wallet/data/assets/useAssetsList'

import { findCreditLine } from './borrowSlice'
import { pairCollateral } from './collateralPairs'
import type { CollateralEntry } from './creditLineRecords'
import { useBorrowActions } from './useBorrowActions'

/** What the screens know of credit lines, ready to be drawn, and all that they can ask. */
export function useBorrowData(id?: string) {
  const actions = useBorrowActions()
  const { list: assets, isLoading: fetchLendingAssetsIsLoading } = useAssetsList('lending')
  const borrow = useAppSelector((state) => state.borrowStore)
  const { overview, loadingState } = borrow
  const creditLine = findCreditLine(borrow, id)
  // Lower-cased because filteredAssetsBorrow compares these with asset codes, which are held in
  // lower case: "EUR" from the server has to match "eur".
  const borrowAssets = overview?.borrow_assets.map((code) => code.toLowerCase()) ?? []

  return {
    ...actions,

    assetsBorrow: assets,
    filteredAssetsBorrow: assets.filter(({ code }) => borrowAssets.includes(code)),
    fetchLendingAssetsIsLoading,
    getAssetDataForCollaterals: (entries?: readonly CollateralEntry[]) => pairCollateral(entries, assets),

    overview,
    isLoadingOverview: loadingState.overview,

    creditLine,
    chosenAssetsCollateralInCredit: pairCollateral(creditLine?.collateral, assets),
    availableAssetsCollateral: pairCollateral(borrow.availableCollateral?.available_collateral, assets),
    collateralWithdrawalLimits: borrow.collateralWithdrawalLimits,
  }
}
