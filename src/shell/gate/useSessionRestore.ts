import { useEffect, useEffectEvent, useState } from 'react'

import { getDataAsyncStorage, type CachedDataRecord } from '@/core/asyncStorage'
import { isConnectionError } from '@/core/errors'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { initialize, setBaseData } from '@/session/authActions'
import { hasDeviceCredentials } from '@/session/biometrics'
import type { AppDispatch } from '@/store'

export type RestoreBalances = (cached: CachedDataRecord) => Promise<void>

/** Whether the session stands is in the store afterwards; the answer says whether there was no connection. */
async function restoreSession(dispatch: AppDispatch, restoreBalances: RestoreBalances): Promise<boolean> {
  const account = (await getDataAsyncStorage())?.account
  if (account) await dispatch(setBaseData(account))
  const result = await dispatch(initialize())
  if (!initialize.fulfilled.match(result)) return isConnectionError(result.payload)
  // Read again: what was kept for another account is gone by now.
  await restoreBalances((await getDataAsyncStorage()) ?? {})
  return false
}

/** Restores the session of the last run when the gate opens, and finds out whether the phone has a lock. */
export function useSessionRestore(restoreBalances: RestoreBalances) {
  const dispatch = useAppDispatch()
  const loggedIn = useAppSelector((state) => state.authStore.loggedIn)
  const userId = useAppSelector((state) => state.authStore.userId)
  const [checking, setChecking] = useState(!loggedIn)
  const [connectionError, setConnectionError] = useState(false)
  const [deviceCredential, setDeviceCredential] = useState<boolean | null>(null)

  function check() {
    void restoreSession(dispatch, restoreBalances).then((offline) => {
      setConnectionError(offline)
      setChecking(false)
    })
  }

  const start = useEffectEvent(() => {
    if (checking) check()
  })
  useEffect(() => start(), [])

  // A sign-in does not say whose account it is, and the outside services wait for that.
  useEffect(() => {
    if (loggedIn && !userId) void dispatch(initialize())
  }, [loggedIn, userId, dispatch])

  // A passcode may have been set or removed since the last sign-in.
  useEffect(() => {
    hasDeviceCredentials().then(setDeviceCredential, () => setDeviceCredential(false))
  }, [loggedIn])

  function retry() {
    setConnectionError(false)
    setChecking(true)
    check()
  }

  return { checking, connectionError, loggedIn, deviceCredential, retry }
}
