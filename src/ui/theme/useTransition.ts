import type { ViewStyle } from 'react-native'
import { cubicBezier, useReducedMotion, type CSSTransitionProperties } from 'react-native-reanimated'

import { motion } from './motion'

const curve = cubicBezier(0.4, 0, 0.2, 1)

/** Style with which an animated view runs the named properties to each new value; at once with reduced motion. */
export function useTransition<Style extends object = ViewStyle>(
  properties: CSSTransitionProperties<Style>['transitionProperty'],
  duration: number = motion.normal,
): CSSTransitionProperties<Style> {
  const still = useReducedMotion()
  return {
    transitionProperty: properties,
    transitionDuration: still ? 0 : duration,
    transitionTimingFunction: curve,
  }
}
