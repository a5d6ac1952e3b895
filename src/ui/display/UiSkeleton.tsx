import type { ReactNode } from 'react'
import type { DimensionValue, StyleProp, ViewStyle } from 'react-native'
import Animated, { useReducedMotion, type CSSAnimationKeyframes } from 'react-native-reanimated'

import { motion } from '@/ui/theme/motion'
import { useTheme } from '@/ui/theme/useTheme'

export interface UiSkeletonProps {
  loading?: boolean
  children?: ReactNode
  width?: DimensionValue
  height?: DimensionValue
  borderRadius?: number
  style?: StyleProp<ViewStyle>
}

const breath: CSSAnimationKeyframes = {
  '0%': { opacity: 1 },
  '50%': { opacity: 0.5 },
  '100%': { opacity: 1 },
}

/** Keeps the place of what is still loading. */
export function UiSkeleton({
  loading = false,
  children,
  width = '100%',
  height = 18,
  borderRadius = 6,
  style,
}: UiSkeletonProps) {
  const { colors } = useTheme()
  const still = useReducedMotion()

  if (!loading) return children
  return (
    <Animated.View
      aria-hidden
      testID="skeleton"
      style={[
        { width, height, borderRadius, backgroundColor: colors.skeleton },
        style,
        !still && {
          animationName: breath,
          animationDuration: motion.slow,
          animationTimingFunction: 'linear',
          animationIterationCount: 'infinite',
        },
      ]}
    />
  )
}
