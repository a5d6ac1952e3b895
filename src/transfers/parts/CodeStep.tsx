import { type ReactNode } from 'react'
import { View } from 'react-native'

import { useKeyboardState } from '@/ui/keyboard/useKeyboardState'
import { UiScrollViewContainer } from '@/ui/layout/UiScrollViewContainer'
import { lowHeight, paddingTop72 } from '@/ui/theme/tokens'

/** The place of a form that asks for six digits. On a small phone the keyboard takes the room above it. */
export function CodeStep({ children }: { children: ReactNode }) {
  const { isKeyboardVisible } = useKeyboardState()
  return (
    <UiScrollViewContainer withHeaderOffset>
      <View style={!(lowHeight && isKeyboardVisible) && paddingTop72}>{children}</View>
    </UiScrollViewContainer>
  )
}
