import type { ReactNode } from 'react'
import Animated, {
  cubicBezier,
  FadeOut,
  ReduceMotion,
  useReducedMotion,
  type CSSAnimationKeyframes,
} from 'react-native-reanimated'

import { motion } from '@/ui/theme/motion'

const slideIn: CSSAnimationKeyframes = {
  from: { opacity: 0, transform: [{ translateY: -8 }] },
  to: { opacity: 1, transform: [{ translateY: 0 }] },
}
const fadeIn: CSSAnimationKeyframes = { from: { opacity: 0 }, to: { opacity: 1 } }
const fadeOut = FadeOut.duration(motion.fast).reduceMotion(ReduceMotion.Never)

/** Comes in by its style: in browsers what enters by `entering` is taken out of the stack once it stands. */
export function ToastMotion({ children }: { children: ReactNode }) {
  const still = useReducedMotion()
  return (
    <Animated.View
      exiting={fadeOut}
      style={{
        animationName: still ? fadeIn : slideIn,
        animationDuration: still ? motion.fast : motion.normal,
        animationTimingFunction: cubicBezier(0.4, 0, 0.2, 1),
      }}
    >
      {children}
    </Animated.View>
  )
}
