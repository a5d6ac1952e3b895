/*
 * Fills its parent with the overlay colour and fades it by a shared opacity. That value starts at
 * 0, so a backdrop mounted as visible fades in too.
 */
import { type ReactNode, useEffect } from 'react'
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import Animated, {
  ReduceMotion,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'

import { easing } from '@/ui/theme/easing'
import { motion } from '@/ui/theme/motion'
import { useTheme } from '@/ui/theme/useTheme'

interface AnimatedBackdropViewProps {
  isVisible: boolean
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** Dims the screen behind the sheet. */
export function AnimatedBackdropView({ isVisible, style, children }: AnimatedBackdropViewProps) {
  const { colors } = useTheme()
  const still = useReducedMotion()
  const opacity = useSharedValue(0)

  useEffect(() => {
    const duration = still ? motion.fast : motion.sheet
    // Reduced motion is dealt with by the choice of duration above. `Never` stops Reanimated from
    // skipping the fade as well.
    opacity.set(withTiming(isVisible ? 1 : 0, { duration, easing, reduceMotion: ReduceMotion.Never }))
  }, [isVisible, still, opacity])

  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }))

  // `fade` comes last, so an opacity in the caller's style has no effect.
  return (
    <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: colors.overlay }, style, fade]}>
      {children}
    </Animated.View>
  )
}
