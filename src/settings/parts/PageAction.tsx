/*
 * Wraps the button in a row whose lower gap follows the keyboard: 12 while it is up, otherwise the
 * screen's bottom offset plus 16, so an offset of 24 gives 40.
 */
import type { ReactNode } from 'react'

import { useKeyboardState } from '@/ui/keyboard/useKeyboardState'
import { useScreenBottomOffset } from '@/ui/layout/screenOffsets'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'

/** Holds a page's main button at its lower end. */
export function PageAction({ children }: { children: ReactNode }) {
  const bottomOffset = useScreenBottomOffset()
  const { keyboardHeight } = useKeyboardState()
  return (
    <UiScreenContainer.ContentRow
      column
      offsetTop={8}
      offsetBottom={keyboardHeight > 0 ? 12 : bottomOffset + 16}
      offsetLeft={12}
      offsetRight={12}
    >
      {children}
    </UiScreenContainer.ContentRow>
  )
}
