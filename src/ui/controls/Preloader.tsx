/*
 * Turns a loader icon without end, at an even speed and in a box of the icon's size.
 */
import Animated from 'react-native-reanimated'

import { Icon } from '@/ui/icons/Icon'
import { motion } from '@/ui/theme/motion'
import type { Color } from '@/ui/theme/theme'

interface PreloaderProps {
  color?: Color
  colorType?: 'dark' | 'light'
  size?: number
}

/**
 * 0 and 360 degrees look the same, so with linear timing each round runs into the next without a
 * jump.
 */
const turn = { from: { transform: [{ rotate: '0deg' }] }, to: { transform: [{ rotate: '360deg' }] } }

/**
 * A given color wins over colorType.
 */
export function Preloader({ color, colorType = 'dark', size = 24 }: PreloaderProps) {
  return (
    <Animated.View
      role="progressbar"
      style={{
        alignSelf: 'center',
        width: size,
        height: size,
        animationName: turn,
        animationDuration: motion.slow,
        animationTimingFunction: 'linear',
        animationIterationCount: 'infinite',
      }}
    >
      <Icon
        name="loader-circle"
        size={size}
        color={color ?? (colorType === 'light' ? 'lightText' : 'text')}
      />
    </Animated.View>
  )
}
