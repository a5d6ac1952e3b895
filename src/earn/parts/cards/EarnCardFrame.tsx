import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'

import { UiTouchable } from '@/ui/controls/UiTouchable'
import { useTheme } from '@/ui/theme/useTheme'

interface EarnCardFrameProps {
  /** Between the card's sections */
  gap: number
  onPress?: () => void
  testID?: string
  children: ReactNode
}

/** A link, not a button: it has buttons of its own inside. */
export function EarnCardFrame({ gap, onPress, testID, children }: EarnCardFrameProps) {
  const { colors } = useTheme()
  return (
    <UiTouchable
      role={onPress && 'link'}
      onPress={onPress}
      testID={testID}
      style={[styles.card, { gap, backgroundColor: colors.background }]}
    >
      {children}
    </UiTouchable>
  )
}

const styles = StyleSheet.create({ card: { paddingVertical: 16, paddingHorizontal: 12, borderRadius: 16 } })
