import { useEffect, useEffectEvent, useState } from 'react'

import { useAppDispatch, useAppSelector } from '@/core/state'
import { initialize } from '@/session/authActions'
import { asksAtLaunch } from '@/session/biometrics'

import { credentialOfLaunch, restoreSession, type RestoreBalances } from './restoreSession'

/** Restores the session of the last run when the gate opens, and finds out whether the phone has a lock. */
export function useSessionRestore(restoreBalances: RestoreBalances) {
  const dispatch = useAppDispatch()
  const loggedIn = useAppSelector((state) => state.authStore.loggedIn)
  const userId = useAppSelector((state) => state.authStore.userId)
  const maintenance = useAppSelector((state) => state.applicationStore.maintenance.active)
  const [foundAhead] = useState(credentialOfLaunch)
  const [checking, setChecking] = useState(true)
  const [connectionError, setConnectionError] = useState(false)
  const [deviceCredential, setDeviceCredential] = useState(foundAhead ?? null)

  const restore = useEffectEvent(() => restoreSession(restoreBalances))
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

  return {
    checking: checking && foundAhead === undefined,
    connectionError,
    loggedIn,
    deviceCredential,
    retry,
  }
}
