import { useState } from 'react'
import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native'
import Animated from 'react-native-reanimated'

import { motion } from '@/ui/theme/motion'

export interface UiTouchableProps extends Omit<PressableProps, 'style'> {
  style?: StyleProp<ViewStyle>
}

const AnimatedPressable = Animated.createAnimatedComponent(Pressable)

/** Rows, cards and small marks dim while they are pressed: at once, and back in a moment. */
export function UiTouchable({ style, onPressIn, onPressOut, ...props }: UiTouchableProps) {
  const [pressed, setPressed] = useState(false)

  return (
    <AnimatedPressable
      {...props}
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
