import { getError } from '@/core/errors'
import type { AppDispatch } from '@/store'
import { registerUserStatus } from '@/wallet/data/finance/financeActions'

export type FiatErrorKind = 'reject' | 'error' | 'drivers-document-error'

/** Where the user stands with the payment partner. */
export type FiatVerificationState = 'active' | 'review' | FiatErrorKind

const states = new Map<unknown, FiatVerificationState>([
  ['active', 'active'],
  ['review', 'review'],
  ['rejected', 'reject'],
  ['error', 'error'],
])

/** The partner does not take a driving licence, and says so as a refusal. */
function isDriversDocumentError(failure: unknown): boolean {
  const error = getError(failure)
  const { params } = error._
  return (
    (error.is('payment_error') || error.is('unknown_error')) &&
    params !== '' &&
    params.code === 'DRIVERS_DOCUMENTS_NOT_SUPPORTED'
  )
}

/** Gives nothing for a status that decides nothing. */
export async function fetchRegistration(dispatch: AppDispatch): Promise<FiatVerificationState | undefined> {
  try {
    return states.get((await dispatch(registerUserStatus()).unwrap()).status)
  } catch (error) {
    if (isDriversDocumentError(error)) return 'drivers-document-error'
    throw error
  }
}

/** A state as the route of the bank details takes it. */
export function registrationFlags(state: FiatVerificationState | undefined) {
  if (state === 'drivers-document-error') return { error: true }
  return {
    review: state === 'review',
    reject: state === 'reject',
    active: state === 'active',
    error: state === 'error',
  }
}
