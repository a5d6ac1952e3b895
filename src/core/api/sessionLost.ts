import type { AppDispatch } from '@/store'

import { BaseError } from '../errors'
import { removeDataAsyncStorage } from '../storage/asyncStorage'
import { clearAuthStorage, ENames, getSecureStorage } from '../storage/secureStorage'

const listeners = new Set<() => void>()

/** Registers what else has to happen when the service has ended the session. Gives the way to unregister. */
export function onSessionLost(listener: () => void): () => void {
  listeners.add(listener)
  return () => listeners.delete(listener)
}

let signOuts = 0

/** Marks that the user signs out. Gives the way to end it. */
export function beginSignOut(): () => void {
  signOuts += 1
  return () => void (signOuts -= 1)
}

export const isSigningOut = () => signOuts > 0

/** The session id that a failed request was sent with. */
const sessionOfRequest = new WeakMap<BaseError, string>()

export function rememberSession(error: BaseError, sessionId: string): void {
  sessionOfRequest.set(error, sessionId)
}

/** The id that a request would carry now. */
export async function presentSession(): Promise<string | null> {
  return (await getSecureStorage(ENames.sid)) || (await getSecureStorage(ENames.sidTemp))
}

/** The last session that the service has ended, as opposed to one that its user has left. */
let lostSession: string | undefined
/** Its user was signing out: the refusals that are still to come have nothing to tell. */
let lostOnLeaving = false

/** Whether this session was lost, and no other has begun since. */
export async function isLostSession(sessionId: string | undefined): Promise<boolean> {
  if (sessionId === undefined || sessionId !== lostSession || lostOnLeaving) return false
  return [null, sessionId].includes(await presentSession())
}

/**
 * Takes note of a failure, and gives whether it ends the session. The answer to a request of an earlier session, or
 * of none, says nothing about the present one.
 */
export async function endsSession(error: BaseError): Promise<boolean> {
  const sent = sessionOfRequest.get(error)
  if (!sent || !error.is('not_authenticated')) return false
  const present = await presentSession()
  if (present ? present !== sent : sent === lostSession) return false
  lostSession = sent
  lostOnLeaving = isSigningOut()
  return true
}

/** Forgets a session that the service has ended, with all that was kept for its user, and tells whoever has to know. */
export async function forgetLostSession(): Promise<void> {
  await clearAuthStorage()
  await removeDataAsyncStorage()
  for (const listener of listeners) listener()
}

/** For a call whose "not_authenticated" means that the user is signed out. The error still reaches the caller. */
export async function endingLostSession<Result>(
  call: Promise<Result>,
  dispatch: AppDispatch,
): Promise<Result> {
  try {
    return await call
  } catch (error) {
    if (error instanceof BaseError && (await endsSession(error))) {
      await forgetLostSession()
      dispatch({ type: 'auth/clear' })
    }
    throw error
  }
}
