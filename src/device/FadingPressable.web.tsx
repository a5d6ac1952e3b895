import { Pressable, type ViewStyle } from 'react-native'

import type { FadingPressableProps } from '@/device/FadingPressable'

/** A browser does it by itself, so the first screen is drawn without the library of motion. */
export function FadingPressable({ fades, duration, style, ...props }: FadingPressableProps) {
  const fading: ViewStyle & { transition: string } = {
    transition: `${fades === 'opacity' ? fades : 'background-color'} ${duration}ms`,
  }
  return <Pressable {...props} style={[style, fading]} />
}
