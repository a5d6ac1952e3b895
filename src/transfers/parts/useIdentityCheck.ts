import { useEffect, useEffectEvent } from 'react'

import { useIsMounted } from '@/core/hooks/useIsMounted'
import { useAppDispatch } from '@/core/state'
import { launchSumSub } from '@/session/launchSumSub'
import { useAuth } from '@/session/useAuth'

interface Outcomes {
  onStarted?: () => void
  onFailed?: (error: unknown) => void
}

/** Starts identity verification when a screen opens for a user who lacks it. Gives whether the user has it. */
export function useIdentityCheck({ onStarted, onFailed }: Outcomes): boolean {
  const dispatch = useAppDispatch()
  const { isVerified } = useAuth()
  const isMounted = useIsMounted()

  const check = useEffectEvent(() => {
    if (isVerified) return
    // By the time that the check breaks off, the screen has mostly gone back behind it.
    launchSumSub(dispatch, onFailed).then(
      () => isMounted() && onStarted?.(),
      (error: unknown) => isMounted() && onFailed?.(error),
    )
  })
  useEffect(() => check(), [])

  return isVerified
}
