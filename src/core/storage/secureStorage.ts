import { secureStore } from '@/device/secureStore'

import { removeStatements } from './statementFolders'
import { httpClient } from '../api/httpClient'

/** The entries of the phone's secure store. */
export enum ENames {
  /** The session id; the header that carries it has the same name. */
  sid = 'x-vl-sid',
  /** A session id that came with a refusal: in use only while there is no other. */
  sidTemp = 'x-vl-sid-temp',
  /** There while a sign-in waits for its answer. */
  signingIn = 'signing-in',
  cookies = 'cookies',
  useBiometric = 'use-biometric',
  biometrySeen = 'biometry-seen',
  pushNotification = 'push-notification',
  appPin = 'app-pin',
  authAttempts = 'auth-attempts',
}

/** A failed write leaves the entry as it was. */
export async function setSecureStorage(key: ENames, value: string): Promise<void> {
  try {
    await secureStore.set(key, value)
  } catch {}
}

/** A store that cannot be read counts as empty. */
export async function getSecureStorage(key: ENames): Promise<string | null> {
  try {
    return await secureStore.get(key)
  } catch {
    return null
  }
}

export async function removeSecureStorage(key: ENames): Promise<void> {
  try {
    await secureStore.remove(key)
  } catch {}
}

const sessionEntries = [ENames.cookies, ENames.sid, ENames.sidTemp]

/** Whether a session is stored on this phone. */
export async function hasAuthStorage(): Promise<boolean> {
  const entries = await Promise.all(sessionEntries.map(getSecureStorage))
  return entries.some(Boolean)
}

/** The same for whom a store that cannot be read is no answer: fails then. */
export async function hasStoredSession(): Promise<boolean> {
  const entries = await Promise.all(sessionEntries.map((key) => secureStore.get(key)))
  return entries.some(Boolean)
}

let ended = 0

/** How many sessions have ended since the start: tells whether one has while something was under way. */
export function endedSessions(): number {
  return ended
}

/**
 * What was asked for until now is for nobody any more, and the statements go. By itself for a sign-in, after which the
 * server may go on under the same id, for another user.
 */
export function endFormerSession(): void {
  ended += 1
  void removeStatements()
}

/** Ends the session on this phone. Which kind of biometrics it has stays known. */
export async function clearAuthStorage(): Promise<void> {
  endFormerSession()
  dropSessionHeader()
  for (const key of Object.values(ENames)) {
    if (key !== ENames.biometrySeen) await removeSecureStorage(key)
  }
  // A request prepared in the meantime has put the header back.
  dropSessionHeader()
}

function dropSessionHeader(): void {
  delete httpClient.defaults.headers.common[ENames.sid]
}
