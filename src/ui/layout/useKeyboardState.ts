/*
 * Tells whether the keyboard is up, with a state and two subscriptions of its own for each calling
 * component.
 */
import { useEffect, useState } from 'react'

import { keyboard } from '@/device/keyboard'

export function useKeyboardState() {
  const [isKeyboardVisible, setVisible] = useState(false)

  useEffect(() => {
    const stopShow = keyboard.onShow(() => setVisible(true))
    const stopHide = keyboard.onHide(() => setVisible(false))
    return () => {
      stopShow()
      stopHide()
    }
  }, [])

  return { isKeyboardVisible }
}
