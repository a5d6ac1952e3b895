import { Redirect } from 'expo-router'
import { useEffect, useState, type ReactNode } from 'react'

import { setLaunchGateOpen } from '@/core/applicationSlice'
import { useAppDispatch } from '@/core/state'
import { Loading } from '@/ui/controls/Loading'

import { hideAsyncSplashScreen } from '../splashScreen'
import { ConnectionError } from './ConnectionError'
import { gateView } from './gateView'
import type { RestoreBalances } from './restoreSession'
import { usePostUnlockTasks } from './usePostUnlockTasks'
import { useSessionRestore } from './useSessionRestore'
import { LayoutStack } from '../stack/LayoutStack'

/** After that the loader takes its place: a picture that stands still looks like an app that does. */
const START_PICTURE_LIMIT = 4000

interface SignedInGateProps {
  restoreBalances: RestoreBalances
  /** Asks for the phone's credential, or offers to do so from now on. */
  renderBiometricGate: (onSuccess: () => void) => ReactNode
  /** Prompts beside the signed-in stack. */
  children?: ReactNode
}

/** Decides what a launch shows, and lets nobody into the signed-in area who is not through. */
export function SignedInGate({ restoreBalances, renderBiometricGate, children }: SignedInGateProps) {
  const dispatch = useAppDispatch()
  const { retry, ...session } = useSessionRestore(restoreBalances)
  const [biometricPassed, setBiometricPassed] = useState(false)
  const view = gateView({ ...session, biometricPassed })
  usePostUnlockTasks(view === 'signed-in')

  useEffect(() => {
    // A session that was restored ahead has no loader whose end would take the picture away.
    if (view !== 'loading') return hideAsyncSplashScreen()
    const timer = setTimeout(hideAsyncSplashScreen, START_PICTURE_LIMIT)
    return () => clearTimeout(timer)
  }, [view])

  // It may stand since the system has closed an earlier window, and not every phone has a lock to take it away.
  const passed = view === 'signed-in' || view === 'signed-out'
  useEffect(() => {
    if (passed) dispatch(setLaunchGateOpen(false))
  }, [dispatch, passed])

  if (view === 'loading') return <Loading cleanup={hideAsyncSplashScreen} />
  if (view === 'connection-error') return <ConnectionError onRetry={retry} />
  if (view === 'biometric') return renderBiometricGate(() => setBiometricPassed(true))
  if (view === 'signed-out') return <Redirect href="/start" />
  return (
    <>
      <LayoutStack />
      {children}
    </>
  )
}
