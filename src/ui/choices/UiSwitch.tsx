/*
 * Draws a switch that turns at the press and still follows later changes of value. The state comes
 * from useFollowing; a press passes the double tap check, then sets the state and tells the owner
 * the same new value, without waiting for an answer.
 */
import { useRef } from 'react'
import { StyleSheet } from 'react-native'
import Animated from 'react-native-reanimated'

import { UiTouchable } from '@/ui/controls/UiTouchable'
import { useFollowing } from '@/ui/controls/useFollowing'
import { lightHaptic } from '@/ui/theme/haptics'
import { useTheme } from '@/ui/theme/useTheme'
import { useTransition } from '@/ui/theme/useTransition'

export interface UiSwitchProps {
  value?: boolean
  /** The switch shows the new state at once; an owner that refuses it gives the switch a new `key`. */
  onValueChange?: (value: boolean) => void
  disabled?: boolean
  haptic?: boolean
  'aria-label'?: string
  testID?: string
}

/** A second tap within this time is no change of mind. */
const DOUBLE_TAP = 400

export function UiSwitch({
  value = false,
  onValueChange,
  disabled = false,
  haptic = false,
  testID,
  'aria-label': label,
}: UiSwitchProps) {
  const { colors } = useTheme()
  const [on, setOn] = useFollowing(value)
  // With -Infinity the first press is infinitely late and passes, even right after the start.
  const pressedAt = useRef(-Infinity)
  const slide = useTransition(['transform'])

  return (
    <UiTouchable
      role="switch"
      aria-checked={on}
      aria-label={label}
      disabled={disabled}
      hitSlop={10}
      testID={testID}
      onPress={() => {
        // A dropped tap does not restart the time: of taps at 0, 300 and 500 ms the second is
        // dropped, and the third passes because it is counted from 0.
        if (performance.now() - pressedAt.current < DOUBLE_TAP) return
        pressedAt.current = performance.now()
        if (haptic) void lightHaptic()
        setOn(!on)
        onValueChange?.(!on)
      }}
      style={[
        styles.track,
        { backgroundColor: on ? colors.switchBackground : colors.switchBackgroundUnactive },
        disabled && styles.disabled,
      ]}
    >
      <Animated.View
        style={[
          styles.thumb,
          { backgroundColor: colors.switchThumb, transform: [{ translateX: on ? 20 : 0 }] },
          slide,
        ]}
      />
    </UiTouchable>
  )
}

/**
 * The track leaves 44 - 2 × 2 - 20 = 20 for the thumb to travel, which is the translateX of the on
 * state; change them together.
 */
const styles = StyleSheet.create({
  track: { width: 44, height: 24, padding: 2, borderRadius: 12 },
  thumb: { width: 20, height: 20, borderRadius: 10 },
  disabled: { opacity: 0.5 },
})
