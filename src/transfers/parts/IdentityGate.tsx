import { type ReactNode } from 'react'

import { navigateToBack } from '@/shell/navigation'
import { Loading } from '@/ui/controls/Loading'
import { useError } from '@/ui/feedback/useError'

import { useIdentityCheck } from './useIdentityCheck'

interface IdentityGateProps {
  children: ReactNode
  /** The screen's way out when the verification cannot be started. */
  onExit?: () => void
}

/** Lets verified users in. All others get the verification, and the screen that they came from. */
export function IdentityGate({ children, onExit = navigateToBack }: IdentityGateProps) {
  const { errorAlert } = useError()
  const isVerified = useIdentityCheck({
    onStarted: navigateToBack,
    onFailed: (error) => {
      errorAlert(error)
      // Not from the alert's button: some failures have no message.
      onExit()
    },
  })
  return isVerified ? children : <Loading />
}
