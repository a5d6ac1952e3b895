import { useState, type ReactNode, type Ref } from 'react'
import { View, type PressableProps, type StyleProp, type ViewInstance, type ViewStyle } from 'react-native'

import { FadingPressable } from '@/device/FadingPressable'
import { motion } from '@/ui/theme/motion'

import { useSinglePress, type PressHandler } from './useSinglePress'

export interface UiTouchableProps extends Omit<PressableProps, 'children' | 'onPress' | 'style'> {
  ref?: Ref<ViewInstance>
  children?: ReactNode
  /** Presses are dropped until the promise that it may give is settled. Without it there is nothing to press. */
  onPress?: PressHandler
  style?: StyleProp<ViewStyle>
}

/** Rows, cards and small marks dim while they are pressed: at once, and back in a moment. */
export function UiTouchable({ onPress, ...props }: UiTouchableProps) {
  if (onPress) return <Touchable {...props} onPress={onPress} />

  const { role, disabled, children, style, testID } = props
  return (
    <View
      role={role === 'button' ? undefined : role}
      aria-label={props['aria-label']}
      aria-checked={props['aria-checked']}
      aria-disabled={disabled ?? undefined}
      testID={testID}
      style={style}
    >
      {children}
    </View>
  )
}

function Touchable({ style, onPress, onPressIn, onPressOut, ...props }: UiTouchableProps) {
  const [pressed, setPressed] = useState(false)
  const press = useSinglePress(onPress)

  return (
    <FadingPressable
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
      fades="opacity"
      duration={pressed ? 0 : motion.fast}
      style={[style, pressed && { opacity: 0.8 }]}
    />
  )
}
