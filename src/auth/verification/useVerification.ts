import { useRef } from 'react'

import { useAppDispatch } from '@/core/state'
import { walletDepositKycRequestScreenView } from '@/integrations/analytics/taps'
import { initialize } from '@/session/authActions'
import { launchSumSub } from '@/session/launchSumSub'
import { useAuth } from '@/session/useAuth'
import { useActionRunner } from '@/ui/feedback/useActionRunner'
import { useError } from '@/ui/feedback/useError'

/** Keeps an action for users whose identity is verified; all others are led to the verification. */
export function useVerification() {
  const dispatch = useAppDispatch()
  const { isVerified } = useAuth()
  const run = useActionRunner()
  const { errorAlert } = useError()
  const running = useRef(false)

  const checkVerification = async (
    onVerified?: () => void,
    source?: 'deposit' | 'withdrawal',
  ): Promise<void> => {
    if (running.current) return
    if (isVerified) {
      onVerified?.()
      return
    }
    running.current = true
    // The decision may have come since the account was last read.
    const account = await run(initialize())
    if (account?.verification === 'verified') {
      onVerified?.()
    } else if (account) {
      await launchSumSub(dispatch).then(
        () => source === 'deposit' && walletDepositKycRequestScreenView(),
        errorAlert,
      )
    }
    running.current = false
  }

  return { checkVerification }
}
