import { isRefusal } from '@/core/api/isRefusal'
import type { AppDispatch } from '@/store'

import { fetchBalances } from './financeActions'
import { transferUnanswered } from './financeSlice'

/**
 * For after a transfer, whatever came of it. If only the answer was lost the money has moved, and whoever tries again
 * has to see that. It keeps quiet: a failure of its own would pass for that of the transfer.
 */
export function recheckBalances(dispatch: AppDispatch, failure?: unknown): void {
  if (failure !== undefined && !isRefusal(failure)) dispatch(transferUnanswered())
  void dispatch(fetchBalances())
}
