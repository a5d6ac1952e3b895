import { tryRead } from '@/core/api/readers'
import { isConnectionError } from '@/core/errors'
import { dispatch, getState } from '@/core/state'
import { getDataAsyncStorage, type CachedDataRecord } from '@/core/storage/asyncStorage'
import { endedSessions, ENames } from '@/core/storage/secureStorage'
import { secureStore } from '@/device/secureStore'
import { accountRecord } from '@/session/accountRecord'
import { initialize, setBaseData } from '@/session/authActions'
import { set } from '@/session/authSlice'
import { asksAtLaunch } from '@/session/biometrics'

export type RestoreBalances = (cached: CachedDataRecord) => Promise<void>

/** What became of the session of the last run. "failed": the server could not say. */
type Outcome = 'signed-in' | 'refused' | 'failed' | 'offline' | 'maintenance'

const isSignedIn = () => getState().authStore.loggedIn

async function restoreAccount(): Promise<Outcome> {
  const account = tryRead(accountRecord, (await getDataAsyncStorage())?.account)
  if (account) await dispatch(setBaseData(account))
  const result = await dispatch(initialize())
  // A sign-in may have come first.
  if (isSignedIn()) return 'signed-in'
  const error = initialize.rejected.match(result) ? result.payload : undefined
  if (isConnectionError(error)) return 'offline'
  if (getState().applicationStore.maintenance.active) return 'maintenance'
  return error?.is('not_authenticated') ? 'refused' : 'failed'
}

async function restore(restoreBalances: RestoreBalances): Promise<Outcome> {
  const outcome = isSignedIn() ? 'signed-in' : await restoreAccount()
  // Read only now: what was kept for another account is gone.
  if (outcome === 'signed-in') await restoreBalances((await getDataAsyncStorage()) ?? {})
  return outcome
}

interface Launch {
  session: number
  outcome: Promise<Outcome>
  /** Once the session stands: whether the phone asks for its credential. */
  deviceCredential?: boolean
}

let launch: Launch | undefined

/**
 * Begins with the launch. An account that is there before the gate is drawn opens it without a loader in between.
 * Gives whether the session stands.
 */
export function beginToRestore(restoreBalances: RestoreBalances): Promise<boolean> {
  const begun: Launch = { session: endedSessions(), outcome: restore(restoreBalances) }
  launch = begun
  void Promise.all([asksAtLaunch(), begun.outcome]).then(([asks, outcome]) => {
    if (outcome === 'signed-in') begun.deviceCredential = asks
  })
  return begun.outcome.then((outcome) => outcome === 'signed-in')
}

export const credentialOfLaunch = () => launch?.deviceCredential

/** For the gate. The first one takes over what the launch has begun, unless things have changed since. */
export async function restoreSession(restoreBalances: RestoreBalances): Promise<Outcome> {
  const begun = launch
  launch = undefined
  // A refusal ends a session, too: only a sign-in has overtaken the launch.
  const overtaken = isSignedIn() && begun?.session !== endedSessions()
  const outcome = overtaken ? undefined : await begun?.outcome
  const stands = (outcome === 'signed-in') === isSignedIn()
  return outcome && outcome !== 'maintenance' && stands ? outcome : restore(restoreBalances)
}

/**
 * Whether the phone holds a session. A link may begin another one only where there is none: so a session counts
 * until the server has refused it, also when the server or the store cannot be asked.
 */
export async function holdsSession(): Promise<boolean> {
  if (isSignedIn()) return true
  if (!(await secureStore.get(ENames.sid).catch(() => true))) {
    // Nothing is left to wait for: an update that comes any later would restart the app under a form.
    dispatch(set({ isLoading: false }))
    return false
  }
  return (await (launch?.outcome ?? restoreAccount())) !== 'refused'
}
