import { useWhenInFront } from '@/core/hooks/useWhenInFront'
import { navigateToBack } from '@/shell/navigation'
import { useError } from '@/ui/feedback/useError'

import { useIdentityCheck } from './useIdentityCheck'

/**
 * Gives whether the user is verified. All others get the verification, and the screen that they came from.
 * `onExit` is the screen's way out when the verification cannot be started.
 */
export function useIdentityGate(onExit: () => void = navigateToBack): boolean {
  const { errorAlert } = useError()
  const whenInFront = useWhenInFront()
  return useIdentityCheck({
    onStarted: () => whenInFront(navigateToBack),
    onFailed: (error) => {
      errorAlert(error)
      // Not from the alert's button: some failures have no message.
      whenInFront(onExit)
    },
  })
}
