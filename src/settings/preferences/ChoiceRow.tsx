/*
 * Draws one option of a radio group as a touchable row: content on the left, and on the right a
 * spinner, a check mark or nothing.
 */
import type { ReactNode } from 'react'
import { View, StyleSheet } from 'react-native'

import { Preloader } from '@/ui/controls/Preloader'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { Icon } from '@/ui/icons/Icon'

interface ChoiceRowProps {
  children: ReactNode
  chosen: boolean
  /** Its change is under way. */
  pending: boolean
  disabled: boolean
  markSize: number
  minHeight?: number
  onPress: () => unknown
  testID: string
}

/**
 * A pending row shows the spinner even if it is also chosen. disabled, onPress and testID reach
 * the touchable through the rest props.
 */
export function ChoiceRow({ children, chosen, pending, markSize, minHeight, ...touchable }: ChoiceRowProps) {
  return (
    <UiTouchable {...touchable} role="radio" aria-checked={chosen} style={[styles.row, { minHeight }]}>
      <View style={styles.label}>{children}</View>
      {pending ? <Preloader size={markSize} /> : chosen && <Icon name="check" size={markSize} color="text" />}
    </UiTouchable>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 24, paddingVertical: 16 },
  label: { flex: 1, flexDirection: 'row', gap: 12 },
})
