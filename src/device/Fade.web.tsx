import type { ViewStyle } from 'react-native'
import { View } from 'react-native'

import type { FadeProps } from '@/device/Fade'

export function Fade({ stops, style, ...props }: FadeProps) {
  const steps = stops.map(({ offset, opacity }) => `rgb(0 0 0 / ${opacity}) ${offset * 100}%`)
  // A style of the browser that React Native does not know.
  const mask: ViewStyle & { maskImage: string } = { maskImage: `linear-gradient(${steps.join(', ')})` }
  return <View style={[style, mask]} {...props} />
}
