import { isRefusal } from '@/core/api/isRefusal'
import { getError } from '@/core/errors'
import { waitAtMost } from '@/core/platform'
import type { AppDispatch } from '@/store'
import { fetchPaymentDetails } from '@/wallet/data/finance/financeActions'

import { REQUEST_EXPIRED } from './refusals'

const PATIENCE_MS = 10_000
const accepted = ['pending', 'processing', 'completed']

/**
 * Whether a code that seems to have failed has confirmed the withdrawal: only its answer was lost, and a second try
 * is told that the request has expired. Taken for a failure, the money would be sent again.
 */
export async function wasAccepted(dispatch: AppDispatch, paymentId: string, failure: unknown) {
  if (isRefusal(failure) && !getError(failure).is(REQUEST_EXPIRED)) return false
  const search = dispatch(fetchPaymentDetails(paymentId))
  await waitAtMost(PATIENCE_MS, search)
  search.abort()
  const found = await search
  return fetchPaymentDetails.fulfilled.match(found) && accepted.includes(found.payload.status)
}
