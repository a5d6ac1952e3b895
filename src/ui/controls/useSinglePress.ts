import { useRef } from 'react'

import { lightHaptic } from '@/ui/theme/haptics'

export type PressHandler = () => unknown

/**
 * Drops presses while the earlier one is still being handled: its haptic, and the promise that the handler
 * gives. So a double tap never does a thing twice.
 */
export function useSinglePress(onPress: PressHandler | undefined, haptic = false) {
  const handling = useRef(false)

  async function handle() {
    handling.current = true
    try {
      if (haptic) await lightHaptic()
      await onPress?.()
    } finally {
      handling.current = false
    }
  }

  return () => {
    if (!handling.current) void handle()
  }
}
