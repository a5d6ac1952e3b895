import { useRef } from 'react'
import type { GestureResponderEvent, HostInstance } from 'react-native'

import { lightHaptic } from '@/ui/theme/haptics'

export type PressHandler = () => unknown

let pressed: HostInstance | undefined

/** The control that was pressed last: what it opens leads the screen reader back to it. */
export const lastPressed = () => pressed

function controlOf({ currentTarget, target }: GestureResponderEvent) {
  // A key is heard by the browser's whole page.
  return [currentTarget, target].find((view) => typeof view === 'object' && view !== null && 'focus' in view)
}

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

  return (event?: GestureResponderEvent) => {
    if (handling.current) return
    if (event) pressed = controlOf(event) ?? pressed
    void handle()
  }
}
