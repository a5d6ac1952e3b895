/*
 * Lays out a page's buttons in a padded column whose lower edge follows the keyboard.
 */
import type { ReactNode } from 'react'

import { useKeyboardState } from '@/ui/keyboard/useKeyboardState'

import { useScreenBottomOffset } from './screenOffsets'
import { UiScreenContainer } from './UiScreenContainer'

/** Holds a page's main buttons at its lower end, and above the keyboard. */
export function PageAction({ children }: { children: ReactNode }) {
  const bottomOffset = useScreenBottomOffset()
  const { keyboardHeight } = useKeyboardState()
  // With a bottom offset of 34 the padding is 50; once the keyboard has a height it drops to 12,
  // as the gesture area needs no room then.
  return (
    <UiScreenContainer.ContentRow
      column
      offset={12}
      offsetTop={12}
      offsetBottom={keyboardHeight > 0 ? 12 : bottomOffset + 16}
      offsetLeft={12}
      offsetRight={12}
    >
      {children}
    </UiScreenContainer.ContentRow>
  )
}
