import { useRef } from 'react'

import { useAppDispatch } from '@/core/state'
import { walletDepositKycRequestScreenView } from '@/integrations/analytics/taps'
import { initialize } from '@/session/authActions'
import { launchSumSub } from '@/session/launchSumSub'
import { useAuth } from '@/session/useAuth'
import { useError } from '@/ui/feedback/useError'

/** Keeps an action for users whose identity is verified; all others are led to the verification. */
export function useVerification() {
  const dispatch = useAppDispatch()
  const { isVerified } = useAuth()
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
    try {
      // The decision may have come since the account was last read.
      const account = await dispatch(initialize()).unwrap()
      if (account.verification === 'verified') {
        onVerified?.()
      } else {
        await launchSumSub(dispatch)
        if (source === 'deposit') walletDepositKycRequestScreenView()
      }
    } catch (error) {
      errorAlert(error)
    }
    running.current = false
  }

  return { checkVerification }
}
