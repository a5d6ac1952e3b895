import type { ReactNode, Ref } from 'react'
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  type ViewInstance,
  type ViewStyle,
} from 'react-native'
import Animated from 'react-native-reanimated'

export interface FadingPressableProps extends Omit<PressableProps, 'children' | 'style'> {
  ref?: Ref<ViewInstance>
  /** What runs to each new value of the style. */
  fades: 'opacity' | 'backgroundColor'
  /** In milliseconds. */
  duration: number
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

const AnimatedPressable = Animated.createAnimatedComponent(Pressable)

export function FadingPressable({ fades, duration, style, ...props }: FadingPressableProps) {
  return (
    <AnimatedPressable
      {...props}
      style={[style, { transitionProperty: fades, transitionDuration: duration }]}
    />
  )
}
