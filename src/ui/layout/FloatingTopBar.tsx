import { useEffect, useEffectEvent, useRef, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { isWeb } from '@/core/platform'
import { BlurTarget, type BlurTargetRef } from '@/device/ScreenBlur'
import { flex1, HEADER_SURFACE_OVERHANG, headerOverlay } from '@/ui/theme/tokens'

import { useHeaderOffset } from './screenOffsets'
import { HeaderScrollSurface } from '../scroll/HeaderScrollSurface'
import { useRouteScrollEdge, useScrollEdgeReporter } from '../scroll/scrollEdge'

interface FloatingTopBarProps {
  children: ReactNode
  /** What scrolls under the bar, and is blurred there. */
  over: ReactNode
}

/** A bar that stays under the header while the screen's content scrolls below both. */
export function FloatingTopBar({ children, over }: FloatingTopBarProps) {
  const top = useHeaderOffset()
  const { scrolled } = useRouteScrollEdge()
  const report = useScrollEdgeReporter()
  const content = useRef<BlurTargetRef>(null)

  const leave = useEffectEvent(() => report({ topBarHeight: null }))
  useEffect(() => () => leave(), [])

  if (isWeb) {
    return (
      <>
        {children}
        {over}
      </>
    )
  }
  // The content first: a blur looks for its target only once, when it is mounted.
  return (
    <>
      <BlurTarget ref={content} style={flex1}>
        {over}
      </BlurTarget>
      <View
        style={[headerOverlay, styles.bar, { top }]}
        onLayout={({ nativeEvent }) => report({ topBarHeight: nativeEvent.layout.height })}
      >
        <HeaderScrollSurface
          visible={scrolled}
          target={content}
          style={[styles.surface, { top: -top, bottom: -HEADER_SURFACE_OVERHANG }]}
        />
        {children}
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  bar: { pointerEvents: 'box-none' },
  surface: { position: 'absolute', start: 0, end: 0 },
})
