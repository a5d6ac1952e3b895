import { presentSession } from '@/core/api/sessionLost'
import { getError } from '@/core/errors'
import type { AppDispatch } from '@/store'

import { AccountAPI } from './AccountAPI'
import type { AccountRecord } from './accountRecord'

let early: { session: Promise<string | null>; answer: Promise<AccountRecord> } | undefined

const request = async (dispatch: AppDispatch) => (await AccountAPI.open(dispatch)).initialize()

/** Sends the launch's request for the account while the app is still getting ready. */
export function requestAccountEarly(dispatch: AppDispatch): void {
  early = { session: presentSession(), answer: request(dispatch) }
  early.answer.catch((error: unknown) => {
    // A failure without a code is that of maintenance, which says nothing about the time after it.
    if (!getError(error).get('code')) dropEarlyAccount()
  })
}

export function dropEarlyAccount(): void {
  early = undefined
}

/** Nobody has asked for the account since the app has started. */
export function isEarlyAccountUnused(): boolean {
  return early !== undefined
}

/** The account, from the server. The early answer serves once, and only the session that it was asked for. */
export async function fetchAccount(dispatch: AppDispatch): Promise<AccountRecord> {
  const first = early
  dropEarlyAccount()
  return first && (await first.session) === (await presentSession()) ? first.answer : request(dispatch)
}
