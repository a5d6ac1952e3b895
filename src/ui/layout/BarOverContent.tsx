import { useRef, useState, type ReactNode } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'

import { BlurTarget, type BlurTargetRef } from '@/device/ScreenBlur'
import type { Color } from '@/ui/theme/theme'
import { flex1, HEADER_SURFACE_OVERHANG, headerOverlay, headerOverlayBackground } from '@/ui/theme/tokens'

import type { BlurLayer } from './blurLayers'
import { useBox } from './useBox'
import { HeaderScrollSurface } from '../scroll/HeaderScrollSurface'
import { useRouteScrollEdge } from '../scroll/scrollEdge'

interface BarOverContentProps {
  children: ReactNode
  /** What scrolls under the bar, and is blurred there. */
  over: ReactNode
  /** Where the bar begins, and the room around what it holds. */
  place: Pick<ViewStyle, 'top' | 'paddingTop' | 'paddingBottom'>
  onHeight: (height: number) => void
  /** Whether content lies under the bar. Without it, what the route tells counts. */
  scrolled?: boolean
  layers?: readonly BlurLayer[]
  fallbackColor?: Color
}

/** A bar that lies over what it heads, and is read and reached before it. */
export function BarOverContent({
  children,
  over,
  place,
  onHeight,
  scrolled,
  layers,
  fallbackColor,
}: BarOverContentProps) {
  const edge = useRouteScrollEdge()
  const content = useRef<BlurTargetRef>(null)
  const [bottom, setBottom] = useState(0)
  const { ref, onLayout } = useBox(({ height }) => onHeight(height))

  return (
    <>
      <View
        ref={ref}
        style={[headerOverlay, styles.bar, place]}
        onLayout={(event) => {
          const { y, height } = event.nativeEvent.layout
          setBottom(y + height)
          onLayout(event)
        }}
      >
        {children}
      </View>
      <BlurTarget ref={content} style={flex1}>
        {over}
      </BlurTarget>
      {/* After the content: a blur looks for its target only once, when it is mounted. */}
      <HeaderScrollSurface
        visible={scrolled ?? edge.scrolled}
        target={content}
        layers={layers}
        fallbackColor={fallbackColor}
        style={[headerOverlayBackground, { height: bottom + HEADER_SURFACE_OVERHANG }]}
      />
    </>
  )
}

const styles = StyleSheet.create({ bar: { pointerEvents: 'box-none' } })
