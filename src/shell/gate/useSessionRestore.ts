import { useEffect, useEffectEvent, useState } from 'react'

import { getDataAsyncStorage, type CachedDataRecord } from '@/core/asyncStorage'
import { isConnectionError } from '@/core/errors'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { initialize, setBaseData } from '@/session/authActions'
import { hasDeviceCredentials } from '@/session/biometrics'

export type RestoreBalances = (cached: CachedDataRecord) => Promise<void>

/** Restores the session of the last run when the gate opens, and finds out whether the phone has a lock. */
export function useSessionRestore(restoreBalances: RestoreBalances) {
  const dispatch = useAppDispatch()
  const loggedIn = useAppSelector((state) => state.authStore.loggedIn)
  const [checking, setChecking] = useState(!loggedIn)
  const [connectionError, setConnectionError] = useState(false)
  const [deviceCredential, setDeviceCredential] = useState<boolean | null>(null)

  async function restoreSession() {
    const account = (await getDataAsyncStorage())?.account
    if (account) await dispatch(setBaseData(account))
    const result = await dispatch(initialize())
    // Read again: what was kept for another account is gone by now.
    if (initialize.fulfilled.match(result)) await restoreBalances((await getDataAsyncStorage()) ?? {})
    else setConnectionError(isConnectionError(result.payload))
    setChecking(false)
  }

  const start = useEffectEvent(() => {
    if (!loggedIn) void restoreSession()
  })
  useEffect(() => start(), [])

  // A passcode may have been set or removed since the last sign-in.
  useEffect(() => {
    hasDeviceCredentials().then(setDeviceCredential, () => setDeviceCredential(false))
  }, [loggedIn])

  function retry() {
    setConnectionError(false)
    setChecking(true)
    void restoreSession()
  }

  return { checking, connectionError, loggedIn, deviceCredential, retry }
}
