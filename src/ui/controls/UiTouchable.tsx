import { useState } from 'react'
import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native'
import Animated from 'react-native-reanimated'

import { motion } from '@/ui/theme/motion'

import { useSinglePress, type PressHandler } from './useSinglePress'

export interface UiTouchableProps extends Omit<PressableProps, 'onPress' | 'style'> {
  /** Presses are dropped until the promise that it may give is settled. */
  onPress?: PressHandler
  style?: StyleProp<ViewStyle>
}

const AnimatedPressable = Animated.createAnimatedComponent(Pressable)

/** Rows, cards and small marks dim while they are pressed: at once, and back in a moment. */
export function UiTouchable({ style, onPress, onPressIn, onPressOut, ...props }: UiTouchableProps) {
  const [pressed, setPressed] = useState(false)
  const press = useSinglePress(onPress)

  return (
    <AnimatedPressable
      {...props}
      onPress={press}
      onPressIn={(event) => {
        setPressed(true)
        onPressIn?.(event)
      }}
      onPressOut={(event) => {
        setPressed(false)
        onPressOut?.(event)
      }}
      style={[
        style,
        pressed && { opacity: 0.8 },
        { transitionProperty: 'opacity', transitionDuration: pressed ? 0 : motion.fast },
      ]}
    />
  )
}
