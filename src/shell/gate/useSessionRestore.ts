import { useEffect, useEffectEvent, useState } from 'react'

import { tryRead } from '@/core/api/readers'
import { isConnectionError } from '@/core/errors'
import { getState, useAppDispatch, useAppSelector } from '@/core/state'
import { getDataAsyncStorage, type CachedDataRecord } from '@/core/storage/asyncStorage'
import { accountRecord } from '@/session/accountRecord'
import { initialize, setBaseData } from '@/session/authActions'
import { asksAtLaunch } from '@/session/biometrics'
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

async function restoreSession(dispatch: AppDispatch, restoreBalances: RestoreBalances): Promise<Outcome> {
  // A sign-in, or the screen of a link, may have come first.
  const outcome = getState().authStore.loggedIn ? 'answered' : await restoreAccount(dispatch)
  // Read only now: what was kept for another account is gone.
  if (getState().authStore.loggedIn) await restoreBalances((await getDataAsyncStorage()) ?? {})
  return outcome
}

/** Restores the session of the last run when the gate opens, and finds out whether the phone has a lock. */
export function useSessionRestore(restoreBalances: RestoreBalances) {
  const dispatch = useAppDispatch()
  const loggedIn = useAppSelector((state) => state.authStore.loggedIn)
  const userId = useAppSelector((state) => state.authStore.userId)
  const maintenance = useAppSelector((state) => state.applicationStore.maintenance.active)
  const [checking, setChecking] = useState(true)
  const [connectionError, setConnectionError] = useState(false)
  const [deviceCredential, setDeviceCredential] = useState<boolean | null>(null)

  const restore = useEffectEvent(() => restoreSession(dispatch, restoreBalances))
  useEffect(() => {
    if (!checking || maintenance) return
    void restore().then((outcome) => {
      // The check begins anew when the service is back.
      if (outcome === 'maintenance') return
      setConnectionError(outcome === 'offline')
      setChecking(false)
    })
  }, [checking, maintenance])

  // A sign-in does not say whose account it is, and the outside services wait for that.
  useEffect(() => {
    if (loggedIn && !userId && !maintenance) void dispatch(initialize())
  }, [loggedIn, userId, maintenance, dispatch])

  // A passcode may have been set or removed since the last sign-in.
  useEffect(() => {
    void asksAtLaunch().then(setDeviceCredential)
  }, [loggedIn])

  function retry() {
    setConnectionError(false)
    setChecking(true)
  }

  return { checking, connectionError, loggedIn, deviceCredential, retry }
}
