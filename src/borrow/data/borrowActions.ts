/*
 * Turns the methods of the API class into thunks that screens dispatch and the slice listens to.
 * Each request object stays on the thunk's actions as `meta.arg`, and the slice takes line ids,
 * offsets and versions from there. Two thunks do more than pass the call on: the read of a single
 * line unwraps its answer, and the confirmation can do without one.
 */
import { orFoundDone } from '@/core/api/orFoundDone'
import { apiActions } from '@/core/state'

import {
  BorrowAPI,
  type ChangeRequest,
  type CollateralImpactRequest,
  type CollateralRequest,
  type ConfirmationRequest,
  type FullRepaymentImpactRequest,
  type FullRepaymentRequest,
  type InitiationRequest,
  type LinesRequest,
  type OperationsRequest,
  type PartialRepaymentImpactRequest,
  type PartialRepaymentRequest,
  type ProposalRequest,
  type UsageImpactRequest,
  type UsageRequest,
  type WithdrawalLimitsRequest,
} from './BorrowAPI'

/**
 * The names given below have to differ from one another, since the slice tells the thunks apart by
 * their action types.
 */
const borrowAction = apiActions((dispatch) => BorrowAPI.open(dispatch), 'borrow/')

export const fetchSecuredFinancingOverview = borrowAction('overview', (api) => api.overview())

/**
 * Unwrapped here, so that the payload is the line itself and the slice can store it directly.
 */
export const fetchSecuredFinancingOne = borrowAction(
  'fetchOne',
  async (api, request: { id: string }) => (await api.fetchOne(request)).secured_financing,
)

export const previewSecuredFinancing = borrowAction('preview', (api, request: ProposalRequest) =>
  api.preview(request),
)

export const estimateSecuredFinancing = borrowAction('estimate', (api, request: ProposalRequest) =>
  api.estimate(request),
)

export const initiateSecuredFinancing = borrowAction('initiate', (api, request: InitiationRequest) =>
  api.initiate(request),
)

/** Where the answer is lost, the line itself tells that it has been opened. */
export const confirmSecuredFinancing = borrowAction('confirm', async (api, request: ConfirmationRequest) => {
  // Filled in by `isDone`, as the line read there is the only source for the flag when the
  // confirmation has no answer.
  let active = false
  const answer = await orFoundDone(api.confirm(request), {
    async isDone() {
      // That the line can be read is enough to count as done, whatever its status. If this read
      // fails too, `isDone` rejects and does not report success.
      const { secured_financing: line } = await api.fetchOne({ id: request.secured_financing_id })
      active = line.status === 'ACTIVE'
      return true
    },
  })
  // A real answer goes first. Without one, a line with the status 'ACTIVE' gives `{ active: true
  // }`, and any other status gives `{ active: false }`, the same as a line that waits for
  // approval.
  return answer ?? { active }
})

export const fetchSecuredFinancingList = borrowAction('list', (api, request: LinesRequest) =>
  api.fetchList(request),
)

export const fetchSecuredFinancingArchive = borrowAction('archive', (api, request: LinesRequest) =>
  api.fetchArchive(request),
)

/**
 * This and the next five thunks change a line and name its version. When one succeeds, the slice
 * holds the line as unread until it is fetched again.
 */
export const fullyRepaySecuredFinancing = borrowAction(
  'repaymentFull',
  (api, request: FullRepaymentRequest) => api.fullyRepay(request),
)

export const partiallyRepaySecuredFinancing = borrowAction(
  'repaymentPartial',
  (api, request: PartialRepaymentRequest) => api.partiallyRepay(request),
)

export const closeSecuredFinancing = borrowAction('close', (api, request: ChangeRequest) =>
  api.close(request),
)

/**
 * A change, not a read, in spite of its name: it draws on the line.
 */
export const fetchUseSecuredFinancing = borrowAction('use', (api, request: UsageRequest) => api.use(request))

export const addCollateral = borrowAction('collateralAdd', (api, request: CollateralRequest) =>
  api.addCollateral(request),
)

export const withdrawCollateral = borrowAction('collateralWithdraw', (api, request: CollateralRequest) =>
  api.withdrawCollateral(request),
)

/**
 * The slice has no case for this answer or for that of the single operation, so a caller has to
 * use what the thunk returns.
 */
export const fetchSecuredFinancingHistory = borrowAction(
  'fetchOperations',
  (api, request: OperationsRequest) => api.fetchOperationsList(request),
)

export const fetchSecuredFinancingOperation = borrowAction(
  'fetchOneOperation',
  (api, request: { operation_id: string }) => api.fetchOneOperation(request),
)

export const evaluateUsageImpact = borrowAction('evaluateUsageImpact', (api, request: UsageImpactRequest) =>
  api.evaluateUsageImpact(request),
)

/**
 * The slice follows the progress of this request but does not store its figures, unlike those of
 * `evaluateUsageImpact`.
 */
export const evaluateCollateralAdditionImpact = borrowAction(
  'evaluateCollateralAdditionImpact',
  (api, request: CollateralImpactRequest) => api.evaluateCollateralAdditionImpact(request),
)

export const evaluateCollateralWithdrawalImpact = borrowAction(
  'evaluateCollateralWithdrawalImpact',
  (api, request: CollateralImpactRequest) => api.evaluateCollateralWithdrawalImpact(request),
)

/**
 * The slice neither follows nor stores the two repayment impacts.
 */
export const evaluateFullRepaymentImpact = borrowAction(
  'evaluateFullRepaymentImpact',
  (api, request: FullRepaymentImpactRequest) => api.evaluateFullRepaymentImpact(request),
)

export const evaluatePartialRepaymentImpact = borrowAction(
  'evaluatePartialRepaymentImpact',
  (api, request: PartialRepaymentImpactRequest) => api.evaluatePartialRepaymentImpact(request),
)

/**
 * The slice holds one answer, so asking for another asset replaces the earlier one.
 */
export const fetchAvailableCollateral = borrowAction(
  'availableCollateral',
  (api, request: { borrow_asset: string }) => api.getAvailableCollateral(request),
)

export const fetchCollateralWithdrawalLimits = borrowAction(
  'collateralWithdrawalLimits',
  (api, request: WithdrawalLimitsRequest) => api.getCollateralWithdrawalLimits(request),
)
