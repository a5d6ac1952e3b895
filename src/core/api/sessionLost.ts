import type { AppDispatch } from '@/store'

import { removeDataAsyncStorage } from '../asyncStorage'
import type { BaseError } from '../errors'
import { clearAuthStorage, ENames, getSecureStorage } from '../secureStorage'

const listeners = new Set<() => void>()

/** Registers what else has to happen when the service has ended the session. Gives the way to unregister. */
export function onSessionLost(listener: () => void): () => void {
  listeners.add(listener)
  return () => listeners.delete(listener)
}

/** The session id that a failed request was sent with. */
const sessionOfRequest = new WeakMap<BaseError, string>()

export function rememberSession(error: BaseError, sessionId: string): void {
  sessionOfRequest.set(error, sessionId)
}

/**
 * Whether an error says that the session is over. The answer to a request of an earlier session, or of none,
 * says nothing about the present one.
 */
export async function endsSession(error: BaseError): Promise<boolean> {
  const sent = sessionOfRequest.get(error)
  if (!sent || !error.is('not_authenticated')) return false
  const present = (await getSecureStorage(ENames.sid)) || (await getSecureStorage(ENames.sidTemp))
  return !present || present === sent
}

/** Forgets a session that the service has ended, with all that was kept for its user, and tells whoever has to know. */
export async function forgetLostSession(): Promise<void> {
  await clearAuthStorage()
  await removeDataAsyncStorage()
  for (const listener of listeners) listener()
}

/** The same for a user who may be looking at the signed-in area. */
export async function endLostSession(dispatch: AppDispatch): Promise<void> {
  await forgetLostSession()
  dispatch({ type: 'auth/clear' })
}
