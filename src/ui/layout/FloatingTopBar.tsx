import { useEffect, useEffectEvent, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { isWeb } from '@/core/platform'
import { HEADER_SURFACE_OVERHANG, headerOverlay } from '@/ui/theme/tokens'

import { HeaderScrollSurface } from './HeaderScrollSurface'
import { useHeaderOffset } from './screenOffsets'
import { useRouteScrollEdge, useScrollEdgeReporter } from './scrollEdge'

/** A bar that stays under the header while the screen's content scrolls below both. */
export function FloatingTopBar({ children }: { children: ReactNode }) {
  const top = useHeaderOffset()
  const { scrolled } = useRouteScrollEdge()
  const report = useScrollEdgeReporter()

  const leave = useEffectEvent(() => report({ topBarHeight: null }))
  useEffect(() => () => leave(), [])

  if (isWeb) return children
  return (
    <View
      style={[headerOverlay, styles.bar, { top }]}
      onLayout={({ nativeEvent }) => report({ topBarHeight: nativeEvent.layout.height })}
    >
      <HeaderScrollSurface
        visible={scrolled}
        style={[styles.surface, { top: -top, bottom: -HEADER_SURFACE_OVERHANG }]}
      />
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { pointerEvents: 'box-none' },
  surface: { position: 'absolute', start: 0, end: 0 },
})
