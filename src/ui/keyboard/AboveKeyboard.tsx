import type { ReactNode } from 'react'
import { View } from 'react-native'

import { flex1 } from '@/ui/theme/tokens'
import { useTheme } from '@/ui/theme/useTheme'

import { useKeyboardState } from './useKeyboardState'

/** The app draws edge to edge, so the keyboard resizes nothing by itself: what stands in here ends above it. */
export function AboveKeyboard({ children }: { children: ReactNode }) {
  const { colors } = useTheme()
  const { keyboardHeight } = useKeyboardState()
  return (
    <View style={[flex1, { paddingBottom: keyboardHeight, backgroundColor: colors.authBackground }]}>
      <View style={flex1}>{children}</View>
    </View>
  )
}
