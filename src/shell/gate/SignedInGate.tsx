import { Redirect } from 'expo-router'
import { useState, type ReactNode } from 'react'

import { Loading } from '@/ui/controls/Loading'

import { hideAsyncSplashScreen } from '../splashScreen'
import { ConnectionError } from './ConnectionError'
import { gateView } from './gateView'
import { usePostUnlockTasks } from './usePostUnlockTasks'
import { useSessionRestore, type RestoreBalances } from './useSessionRestore'
import { LayoutStack } from '../stack/LayoutStack'

interface SignedInGateProps {
  restoreBalances: RestoreBalances
  /** Asks for the phone's credential, or offers to do so from now on. */
  renderBiometricGate: (onSuccess: () => void) => ReactNode
  /** Prompts beside the signed-in stack. */
  children?: ReactNode
}

/** Decides what a launch shows, and lets nobody into the signed-in area who is not through. */
export function SignedInGate({ restoreBalances, renderBiometricGate, children }: SignedInGateProps) {
  const { retry, ...session } = useSessionRestore(restoreBalances)
  const [biometricPassed, setBiometricPassed] = useState(false)
  const view = gateView({ ...session, biometricPassed })
  usePostUnlockTasks(view === 'signed-in')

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
