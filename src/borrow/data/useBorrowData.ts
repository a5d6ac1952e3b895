import type { Money } from '@/core/api/readers'
import { useAppSelector } from '@/core/state'
import { useAssetsList } from '@/wallet/data/assets/useAssetsList'

import { findCreditLine } from './borrowSlice'
import { pairCollateral, pairOffers } from './collateralPairs'
import type { CollateralEntry } from './creditLineRecords'
import { useBorrowActions } from './useBorrowActions'

const NOTHING: Money = { asset: '', amount: '0' }

/** What the screens know of credit lines, ready to be drawn, and all that they can ask. */
export function useBorrowData(id?: string) {
  const actions = useBorrowActions()
  const { list: assets, isLoading: fetchLendingAssetsIsLoading } = useAssetsList('lending')
  const borrow = useAppSelector((state) => state.borrowStore)
  const { currentPreview: preview, currentEstimate: estimate, overview, loadingState } = borrow
  const creditLine = findCreditLine(borrow, id)
  const borrowAssets = overview?.borrow_assets.map((code) => code.toLowerCase()) ?? []

  return {
    ...actions,

    assetsBorrow: assets,
    filteredAssetsBorrow: assets.filter(({ code }) => borrowAssets.includes(code)),
    fetchLendingAssetsIsLoading,
    getAssetDataForCollaterals: (entries?: readonly CollateralEntry[]) => pairCollateral(entries, assets),

    overview,
    isLoadingOverview: loadingState.overview,

    assetsCollateral: pairCollateral(preview?.available_collateral, assets),
    chosenAssetsCollateral: pairCollateral(preview?.pledged_collateral, assets),
    estimatedCreditLine: preview?.total_borrowing_power,
    totalCreditLine: preview?.borrowing_power.value,
    totalCollateralValue: preview?.pledged_collateral_value ?? NOTHING,
    borrowMinLimit: preview?.borrowing_power_min_limit,
    previewOperationId: preview?.operation_id,
    currentInitiation: borrow.currentInitiation,

    currentEstimate: estimate,
    assetsEstimateCollateral: pairOffers(estimate?.available_collateral, assets),
    chosenAssetsEstimateCollateral: pairCollateral(estimate?.pledged_collateral, assets),
    totalEstimateCreditLine: estimate?.borrowing_power.value,
    totalEstimateCollateralValue: estimate?.pledged_collateral_value ?? NOTHING,
    minLimitEstimateCollateral: estimate?.borrowing_power_min_limit ?? NOTHING,

    creditLine,
    chosenAssetsCollateralInCredit: pairCollateral(creditLine?.collateral, assets),
    availableAssetsCollateral: pairCollateral(borrow.availableCollateral?.available_collateral, assets),
    collateralWithdrawalLimits: borrow.collateralWithdrawalLimits,
  }
}
