/*
 * Draws the pressable ground that buttons put their content on. A press goes through
 * useSinglePress, while touched follows the finger and only serves the look. Busy and disabled
 * both block presses, but only disabled dims the button, so a busy one keeps its usual look. Where
 * glass is asked for and supported, the wrapper gets the colour as its tint and the button itself
 * turns transparent.
 */
import { useState, type ReactNode } from 'react'
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native'

import { FadingPressable } from '@/device/FadingPressable'
import { motion } from '@/ui/theme/motion'

import { isGlassSupported } from './isGlassSupported'
import { UiGlassWrapper } from './UiGlassWrapper'
import { useSinglePress, type PressHandler } from './useSinglePress'

const TOUCH_TARGET = 44

interface ButtonSurfaceProps {
  children: ReactNode
  height: number
  /** Width, height and twice the radius of a round button. */
  diameter?: number
  color: string
  pressedColor: string
  disabled?: boolean
  busy?: boolean
  active?: boolean
  glass?: boolean
  haptic?: boolean
  fullWidth?: boolean
  onPress?: PressHandler
  label?: string
  style?: StyleProp<ViewStyle>
  testID?: string
}

/** What all buttons share: shape, colour when pressed, one action for one press. */
export function ButtonSurface({
  children,
  height,
  diameter,
  color,
  pressedColor,
  disabled = false,
  busy = false,
  active,
  glass = false,
  haptic,
  fullWidth = false,
  onPress,
  label,
  style,
  testID,
}: ButtonSurfaceProps) {
  const [touched, setTouched] = useState(false)
  const press = useSinglePress(onPress, haptic)
  // Once a press makes the button busy it shows the resting colour, even if the finger is still
  // down. The pressed colour comes at once, with a duration of 0, and fades back over motion.fast.
  const pressed = touched && !busy
  const glassInUse = glass && isGlassSupported()
  // What is missing to 44, split over two sides: a height of 32 gives (44 - 32) / 2 = 6, and 44 or
  // more gives 0. Round buttons get it on all sides, others only above and below.
  const slop = Math.max(0, (TOUCH_TARGET - (diameter ?? height)) / 2)

  return (
    <UiGlassWrapper enabled={glassInUse} tintColor={color} borderRadius={(diameter ?? height) / 2}>
      <FadingPressable
        role="button"
        aria-label={label}
        aria-disabled={disabled}
        aria-busy={busy}
        aria-selected={active}
        disabled={disabled || busy}
        hitSlop={diameter === undefined ? { top: slop, bottom: slop } : slop}
        onPress={press}
        onPressIn={() => setTouched(true)}
        onPressOut={() => setTouched(false)}
        testID={testID}
        fades="backgroundColor"
        duration={pressed ? 0 : motion.fast}
        style={[
          styles.button,
          diameter === undefined
            ? { minHeight: height }
            : { width: diameter, height: diameter, borderRadius: diameter / 2, paddingHorizontal: 0 },
          fullWidth && styles.fullWidth,
          {
            backgroundColor: glassInUse ? 'transparent' : pressed ? pressedColor : color,
            opacity: disabled ? 0.2 : 1,
          },
          style,
        ]}
      >
        {children}
      </FadingPressable>
    </UiGlassWrapper>
  )
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 4,
    paddingHorizontal: 16,
    borderRadius: 22,
  },
  /** Centred anyway: what it needs less at the sides is room for a long word. */
  fullWidth: { width: '100%', paddingHorizontal: 8 },
})
