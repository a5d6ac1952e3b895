import type { ReactNode, RefObject } from 'react'
import { StyleSheet } from 'react-native'

import { ScreenBlur, type BlurTargetRef } from '@/device/ScreenBlur'
import { useTheme } from '@/ui/theme/useTheme'

interface ScreenCoverProps {
  /** What the cover blurs; older phones get an opaque one. */
  blurTarget: RefObject<BlurTargetRef | null>
  children?: ReactNode
}

export function ScreenCover({ blurTarget, children }: ScreenCoverProps) {
  const { dark, colors } = useTheme()
  return (
    <ScreenBlur
      target={blurTarget}
      tint={dark ? 'dark' : 'light'}
      intensity={100}
      color={colors.background}
      style={styles.cover}
      testID="screen-cover"
    >
      {children}
    </ScreenBlur>
  )
}

const styles = StyleSheet.create({
  cover: { position: 'absolute', inset: 0, zIndex: 200, alignItems: 'center', justifyContent: 'center' },
})
