import { tryRead } from '@/core/api/readers'
import { isConnectionError } from '@/core/errors'
import { getState } from '@/core/state'
import { getDataAsyncStorage, type CachedDataRecord } from '@/core/storage/asyncStorage'
import { endedSessions } from '@/core/storage/secureStorage'
import { accountRecord } from '@/session/accountRecord'
import { initialize, setBaseData } from '@/session/authActions'
import { asksAtLaunch } from '@/session/biometrics'
import { earlyAccount } from '@/session/earlyAccount'
import type { AppDispatch } from '@/store'

export type RestoreBalances = (cached: CachedDataRecord) => Promise<void>

/** What a launch finds out. Whether a session stands is in the store afterwards. */
type Outcome = 'answered' | 'offline' | 'maintenance'

async function restoreAccount(dispatch: AppDispatch): Promise<Outcome> {
  const account = tryRead(accountRecord, (await getDataAsyncStorage())?.account)
  if (account) await dispatch(setBaseData(account))
  const result = await dispatch(initialize())
  if (initialize.fulfilled.match(result)) return 'answered'
  if (isConnectionError(result.payload)) return 'offline'
  return getState().applicationStore.maintenance.active ? 'maintenance' : 'answered'
}

async function restore(dispatch: AppDispatch, restoreBalances: RestoreBalances): Promise<Outcome> {
  // A sign-in, or the screen of a link, may have come first.
  const outcome = getState().authStore.loggedIn ? 'answered' : await restoreAccount(dispatch)
  // Read only now: what was kept for another account is gone.
  if (getState().authStore.loggedIn) await restoreBalances((await getDataAsyncStorage()) ?? {})
  return outcome
}

interface Ahead {
  session: number
  outcome: Promise<Outcome>
  /** Once the session stands: whether the phone asks for its credential. */
  deviceCredential?: boolean
}

let ahead: Ahead | undefined
let gateHasOpened = false

/** For a launch whose account arrives before the gate is drawn: that then opens without a loader in between. */
export function restoreSessionAhead(dispatch: AppDispatch, restoreBalances: RestoreBalances): void {
  // The screen of a link may have asked for the account, too.
  if (gateHasOpened || !earlyAccount.isUnused()) return
  const begun: Ahead = { session: endedSessions(), outcome: restore(dispatch, restoreBalances) }
  ahead = begun
  void Promise.all([asksAtLaunch(), begun.outcome]).then(([asks]) => {
    if (getState().authStore.loggedIn) begun.deviceCredential = asks
  })
}

/** Whether the phone asks for its credential, where the launch has restored the session already. */
export const credentialFoundAhead = () => ahead?.deviceCredential

/** Restores the session of the last run. The first gate takes over what the launch has begun. */
export function restoreSession(dispatch: AppDispatch, restoreBalances: RestoreBalances): Promise<Outcome> {
  // Maintenance may have held the gate back until after the session's end.
  const begun = ahead?.session === endedSessions() ? ahead : undefined
  ahead = undefined
  gateHasOpened = true
  return begun?.outcome ?? restore(dispatch, restoreBalances)
}
