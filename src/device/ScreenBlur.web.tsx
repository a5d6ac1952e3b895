import { View } from 'react-native'

import type { BlurTargetProps, ScreenBlurProps } from '@/device/ScreenBlur'

export function BlurTarget(props: BlurTargetProps) {
  return <View {...props} />
}

/** Opaque: a browser's blur lets large text shine through. */
export function ScreenBlur({
  target: _,
  tint: _tint,
  intensity: _intensity,
  color,
  style,
  ...props
}: ScreenBlurProps) {
  return <View style={[style, { backgroundColor: color }]} {...props} />
}
