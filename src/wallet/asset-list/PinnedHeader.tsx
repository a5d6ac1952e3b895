import { useRef, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { BlurTarget, type BlurTargetRef } from '@/device/ScreenBlur'
import { edgeBlurLayers } from '@/ui/layout/blurLayers'
import { HeaderScrollSurface } from '@/ui/scroll/HeaderScrollSurface'
import { useRouteScrollEdge } from '@/ui/scroll/scrollEdge'
import { flex1, HEADER_SURFACE_OVERHANG, headerOverlay } from '@/ui/theme/tokens'

interface PinnedHeaderProps {
  children: ReactNode
  /** What scrolls under the header, and is blurred there. */
  over: ReactNode
  onHeight: (height: number) => void
}

/** Pins a header to the top of a screen that has no other. */
export function PinnedHeader({ children, over, onHeight }: PinnedHeaderProps) {
  const { top } = useSafeAreaInsets()
  const { scrolled } = useRouteScrollEdge()
  const content = useRef<BlurTargetRef>(null)

  return (
    <>
      <BlurTarget ref={content} style={flex1}>
        {over}
      </BlurTarget>
      <View
        style={[headerOverlay, styles.pinned, { paddingTop: top + 16 }]}
        onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height)}
      >
        <HeaderScrollSurface
          visible={scrolled}
          target={content}
          layers={edgeBlurLayers}
          style={styles.surface}
        />
        {children}
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  pinned: { pointerEvents: 'box-none' },
  surface: { position: 'absolute', top: 0, start: 0, end: 0, bottom: -HEADER_SURFACE_OVERHANG },
})
