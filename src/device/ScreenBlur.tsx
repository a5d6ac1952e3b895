import type { BlurTint } from 'expo-blur'
import { BlurTargetView, BlurView } from 'expo-blur'
import type { Ref, RefObject } from 'react'
import type { ColorValue, ViewInstance, ViewProps } from 'react-native'
import { View } from 'react-native'

import { deviceInfo } from '@/device/deviceInfo'

export type BlurTargetRef = ViewInstance

export interface BlurTargetProps extends ViewProps {
  ref?: Ref<BlurTargetRef>
}

export interface ScreenBlurProps extends ViewProps {
  /** What shines through blurred; without it the view is opaque. */
  target?: RefObject<BlurTargetRef | null>
  tint: BlurTint
  /** 1 to 100. */
  intensity: number
  /** Drawn where the phone cannot blur: no text may shine through. */
  color: ColorValue
}

/** The first version of Android's programming interface that blurs by itself. */
const blursFrom = 31

/** What a `ScreenBlur` blurs. The two have to stand side by side, not one inside the other. */
export function BlurTarget(props: BlurTargetProps) {
  return <BlurTargetView {...props} />
}

export function ScreenBlur({ target, tint, intensity, color, style, ...props }: ScreenBlurProps) {
  if (!target || deviceInfo.apiLevel < blursFrom) {
    return <View style={[style, { backgroundColor: color }]} {...props} />
  }
  return (
    <BlurView
      blurTarget={target}
      blurMethod="dimezisBlurViewSdk31Plus"
      tint={tint}
      intensity={intensity}
      style={style}
      {...props}
    />
  )
}
