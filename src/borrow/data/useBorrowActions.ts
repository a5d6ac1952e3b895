/*
 * Wraps the credit line thunks in functions that components can call, renaming arguments to the
 * fields of the requests where the two differ. Most calls go through the action runner, which
 * takes the thunk together with the caller's options; the two paged lists dispatch and unwrap
 * directly instead. The hook itself selects no state, so a caller gets its result from the
 * returned promise or reads the store elsewhere.
 */
import type { Money } from '@/core/api/readers'
import type { PageRequest } from '@/core/hooks/useInfiniteScroll'
import { useAppDispatch } from '@/core/state'
import { type Action, type ActionOptions, useActionRunner } from '@/ui/feedback/useActionRunner'
import { fetchAssetsList } from '@/wallet/data/assets/assetsActions'

import {
  addCollateral,
  closeSecuredFinancing,
  confirmSecuredFinancing,
  estimateSecuredFinancing,
  evaluateCollateralAdditionImpact,
  evaluateCollateralWithdrawalImpact,
  evaluateFullRepaymentImpact,
  evaluatePartialRepaymentImpact,
  evaluateUsageImpact,
  fetchAvailableCollateral,
  fetchCollateralWithdrawalLimits,
  fetchSecuredFinancingArchive,
  fetchSecuredFinancingHistory,
  fetchSecuredFinancingList,
  fetchSecuredFinancingOne,
  fetchSecuredFinancingOperation,
  fetchSecuredFinancingOverview,
  fetchUseSecuredFinancing,
  fullyRepaySecuredFinancing,
  initiateSecuredFinancing,
  partiallyRepaySecuredFinancing,
  previewSecuredFinancing,
  withdrawCollateral,
} from './borrowActions'
import { type RepaymentType, resetCurrentRepaymentType, setCurrentRepaymentType } from './borrowSlice'
import type {
  SecuredFinancing,
  SecuredFinancingEstimate,
  SecuredFinancingInitiation,
  SecuredFinancingOverview,
  SecuredFinancingPreview,
} from './creditLineRecords'

export interface Proposal {
  borrowAssetCode: string
  /**
   * May be left out while nothing is chosen yet; proposalRequest then sends an empty wallet list
   * rather than no field.
   */
  chosenCollateralList?: Money[]
}

interface Initiation {
  /** The operation id of the preview. */
  id: string
  borrowLimit: Money
  collateral: Money[]
}

const proposalRequest = ({ borrowAssetCode, chosenCollateralList = [] }: Proposal) => ({
  borrow_asset: borrowAssetCode,
  collateral: { wallet: chosenCollateralList },
})

/**
 * Pages count from 1: page 3 with a page_size of 20 gives limit 20 and offset 40, and page 1 gives
 * offset 0. A page of 0 would make the offset negative.
 */
export const pageRequest = ({ page, page_size }: PageRequest) => ({
  limit: page_size,
  offset: (page - 1) * page_size,
})

/**
 * The asking half of `useBorrowData`, for those who don't draw the slice. A request gives its answer, or null once
 * its failure has been shown; only the two pages throw, to the list that asked.
 */
export function useBorrowActions() {
  const dispatch = useAppDispatch()
  const run = useActionRunner()

  // Builds a function from a thunk creator whose request needs no reshaping: requestData goes to
  // the creator as it is, and everything else in the same object becomes the runner's options. The
  // types of both follow from the creator passed in.
  const wrap =
    <Request, Result>(action: (request: Request) => Action<Result>) =>
    ({ requestData, ...options }: { requestData: Request } & ActionOptions<Result>) =>
      run(action(requestData), options)

  // Goes round the runner, since unwrap has to reject for the list to learn of a failed page. The
  // answer's list is renamed to records, and count is passed on unchanged.
  const paged = (action: typeof fetchSecuredFinancingList) => async (request: PageRequest) => {
    const { list, count } = await dispatch(action(pageRequest(request))).unwrap()
    return { records: list, count }
  }

  return {
    // Asks for up to 500 lending assets in one request; no further page is asked for here.
    fetchLendingAssets: (options?: ActionOptions<unknown>) =>
      run(fetchAssetsList({ scopes: ['lending'], limit: 500, offset: 0 }), options),
    fetchBorrowOverview: (options?: ActionOptions<SecuredFinancingOverview>) =>
      run(fetchSecuredFinancingOverview(), options),

    // The whole request doubles as the runner's options, so the proposal's own fields travel along
    // with them; fetchInitialBorrow splits its fields off first.
    fetchLendingPreview: (request: Proposal & ActionOptions<SecuredFinancingPreview>) =>
      run(previewSecuredFinancing(proposalRequest(request)), request),
    fetchLendingEstimate: (request: Proposal & ActionOptions<SecuredFinancingEstimate>) =>
      run(estimateSecuredFinancing(proposalRequest(request)), request),
    fetchInitialBorrow: ({
      id,
      borrowLimit,
      collateral,
      ...options
    }: Initiation & ActionOptions<SecuredFinancingInitiation>) =>
      run(
        initiateSecuredFinancing({
          operation_id: id,
          borrowing_power: borrowLimit,
          collateral: { wallet: collateral },
        }),
        options,
      ),
    fetchConfirmBorrow: wrap(confirmSecuredFinancing),

    fetchBorrowList: paged(fetchSecuredFinancingList),
    fetchBorrowArchive: paged(fetchSecuredFinancingArchive),
    fetchBorrowDetails: ({ id, ...options }: { id: string } & ActionOptions<SecuredFinancing>) =>
      run(fetchSecuredFinancingOne({ id }), options),
    fetchBorrowHistory: wrap(fetchSecuredFinancingHistory),
    fetchBorrowOperation: wrap(fetchSecuredFinancingOperation),

    fetchUseImpactBorrow: wrap(evaluateUsageImpact),
    fetchUseBorrow: wrap(fetchUseSecuredFinancing),

    fetchBorrowAvailableCollateral: wrap(fetchAvailableCollateral),
    fetchBorrowCollateralWithdrawalLimits: wrap(fetchCollateralWithdrawalLimits),
    evaluateAddCollateralImpact: wrap(evaluateCollateralAdditionImpact),
    addCollateralToBorrow: wrap(addCollateral),
    evaluateWithdrawCollateralImpact: wrap(evaluateCollateralWithdrawalImpact),
    withdrawCollateralFromBorrow: wrap(withdrawCollateral),

    evaluateFullRepayImpact: wrap(evaluateFullRepaymentImpact),
    fullyRepayBorrow: wrap(fullyRepaySecuredFinancing),
    evaluatePartialRepayImpact: wrap(evaluatePartialRepaymentImpact),
    partiallyRepayBorrow: wrap(partiallyRepaySecuredFinancing),
    closeBorrow: wrap(closeSecuredFinancing),

    /** Half a choice is none. */
    setCurrentRepaymentType(type?: RepaymentType) {
      // Optional chaining sends a call without an argument to the reset as well, just like an
      // empty source or assetCode.
      dispatch(type?.source && type.assetCode ? setCurrentRepaymentType(type) : resetCurrentRepaymentType())
    },
  }
}
