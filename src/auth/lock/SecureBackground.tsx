import { usePathname } from 'expo-router'
import { useEffect, useState, type RefObject } from 'react'

import { useAppSelector } from '@/core/state'
import { appState } from '@/device/appState'
import { appSwitcher } from '@/device/appSwitcher'
import type { BlurTargetRef } from '@/device/ScreenBlur'
import { idleCheckIntervalMs, registerUserActivity } from '@/session/userActivity'
import { AlertProvider } from '@/ui/alerts/AlertProvider'
import { NotificationsProvider } from '@/ui/feedback/NotificationsProvider'

import { createAppLock } from './appLock'
import type { LockState } from './lockState'
import { ScreenCover } from './ScreenCover'
import { Unlock } from './Unlock'

/** Hides the signed-in app while it is away, and locks it when the user is. Lies above all routes. */
export function SecureBackground({ blurTarget }: { blurTarget: RefObject<BlurTargetRef | null> }) {
  const [state, setState] = useState<LockState>('unlocked')
  const [lock] = useState(() => createAppLock(setState))
  const path = usePathname()
  const loggedIn = useAppSelector((store) => store.authStore.loggedIn)
  const { qrCodeActiveAndroid, intercomActiveAndroid, sumSubActiveAndroid } = useAppSelector(
    (store) => store.applicationStore,
  )

  useEffect(() => appState.onChange(lock.activityChanged), [lock])
  useEffect(() => () => lock.end(), [lock])
  useEffect(() => lock.routeChanged(), [lock, path])
  useEffect(() => {
    void lock.sessionChanged()
    if (!loggedIn) return undefined
    const timer = setInterval(() => void lock.lockWhenIdle(), idleCheckIntervalMs)
    return () => clearInterval(timer)
  }, [lock, loggedIn])

  // The cover comes too late for the app switcher's picture: nothing is drawn once the app has left the screen.
  const coversOnLeaving = state !== 'unlocked' || (loggedIn && !qrCodeActiveAndroid)
  useEffect(() => {
    appSwitcher.setHidden(coversOnLeaving).catch(() => {})
  }, [coversOnLeaving])

  // Whoever opens or closes a screen of another service is at the phone. A link may close one while the app is away.
  useEffect(() => {
    if (appState.current() === 'active') registerUserActivity()
  }, [qrCodeActiveAndroid, intercomActiveAndroid, sumSubActiveAndroid])

  if (state === 'unlocked') return null
  return (
    <ScreenCover blurTarget={blurTarget}>
      {state === 'locked' && (
        <AlertProvider ofLock>
          <NotificationsProvider>
            <Unlock lock={lock} path={path} />
          </NotificationsProvider>
        </AlertProvider>
      )}
    </ScreenCover>
  )
}
