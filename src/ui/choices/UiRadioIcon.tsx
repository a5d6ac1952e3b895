/*
 * Draws a round radio mark: a ring, faint while not selected and with a dot inside once it is. It
 * holds no state, so a press only calls onPress and the mark changes when isSelected does.
 */
import { StyleSheet, View } from 'react-native'

import { UiTouchable } from '@/ui/controls/UiTouchable'
import { useTheme } from '@/ui/theme/useTheme'

export interface UiRadioIconProps {
  isSelected?: boolean
  /** Without it the mark only shows the state of the row around it. */
  onPress?: () => void
  'aria-label'?: string
  testID?: string
}

export function UiRadioIcon({ isSelected = false, onPress, 'aria-label': label, testID }: UiRadioIconProps) {
  const { colors } = useTheme()

  return (
    <UiTouchable
      role="radio"
      aria-checked={isSelected}
      aria-label={label}
      hitSlop={10}
      onPress={onPress}
      testID={testID}
      style={styles.area}
    >
      <View style={[styles.ring, { borderColor: colors.primary }, !isSelected && styles.faint]}>
        {isSelected && <View style={[styles.dot, { backgroundColor: colors.primary }]} />}
      </View>
    </UiTouchable>
  )
}

/**
 * The 24 wide area with a hitSlop of 10 on each side gives 44 to touch, while the ring itself
 * stays at 16.
 */
const styles = StyleSheet.create({
  area: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center' },
  ring: {
    width: 16,
    height: 16,
    borderWidth: 1.5,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
  faint: { opacity: 0.6 },
  dot: { width: 8, height: 8, borderRadius: 4 },
})
