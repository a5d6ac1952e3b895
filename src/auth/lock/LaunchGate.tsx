import { useLayoutEffect } from 'react'

import { setLaunchGateOpen } from '@/core/applicationSlice'
import { useAppDispatch } from '@/core/state'
import { registerUserActivity } from '@/session/userActivity'
import { AlertProvider } from '@/ui/alerts/AlertProvider'

import { BiometricAuthModal } from '../biometrics/BiometricAuthModal'

/**
 * Stands before the signed-in area until the phone's owner has passed. It is a lock by itself: the app lock puts
 * no second one over it, and the time spent here is not idle time.
 */
export function LaunchGate({ success }: { success: () => void }) {
  const dispatch = useAppDispatch()
  useLayoutEffect(() => {
    dispatch(setLaunchGateOpen(true))
    return () => {
      registerUserActivity()
      dispatch(setLaunchGateOpen(false))
    }
  }, [dispatch])
  return (
    <AlertProvider ofLock>
      <BiometricAuthModal success={success} />
    </AlertProvider>
  )
}
