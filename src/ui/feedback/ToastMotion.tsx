import type { ReactNode } from 'react'
import Animated, { FadeIn, FadeOut, Keyframe, ReduceMotion, useReducedMotion } from 'react-native-reanimated'

import { easing } from '@/ui/theme/easing'
import { motion } from '@/ui/theme/motion'

const slideIn = new Keyframe({
  from: { opacity: 0, transform: [{ translateY: -8 }] },
  to: { opacity: 1, transform: [{ translateY: 0 }], easing },
}).duration(motion.normal)
const fadeIn = FadeIn.duration(motion.fast).reduceMotion(ReduceMotion.Never)
const fadeOut = FadeOut.duration(motion.fast).reduceMotion(ReduceMotion.Never)

export function ToastMotion({ children }: { children: ReactNode }) {
  const still = useReducedMotion()
  return (
    <Animated.View entering={still ? fadeIn : slideIn} exiting={fadeOut}>
      {children}
    </Animated.View>
  )
}
