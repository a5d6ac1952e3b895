import { type ReactNode, use, useRef, useState } from 'react'
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  StyleSheet,
  View,
  type ViewInstance,
} from 'react-native'

import { BlurTarget } from '@/device/ScreenBlur'
import { edgeBlurLayers } from '@/ui/layout/blurLayers'
import { useTheme } from '@/ui/theme/useTheme'

import { BottomSheetTitleContext } from './BottomSheetTitleContext'
import { BOTTOM_SHEET_HORIZONTAL_PADDING } from './sheetMeasures'
import { HeaderScrollSurface } from '../scroll/HeaderScrollSurface'

/** What the scroll container must take over for its content to pass under the title. */
export interface UnderTitleScroll {
  paddingTop: number
  scrollEventThrottle: number
  onScroll: (event: NativeSyntheticEvent<NativeScrollEvent>) => void
}

/** Content counts as scrolled from here on. */
const SCROLLED_FROM = 4
/** How far the blurred ground of the title reaches below it. */
const OVERHANG = 12

/** Draws a scroll container up to the top of the sheet; once it is scrolled, its title stands on a blurred ground. */
export function UnderTitle({ children }: { children: (scroll: UnderTitleScroll) => ReactNode }) {
  const { dark, colors } = useTheme()
  const { titleHeight, titleInset } = use(BottomSheetTitleContext)
  const [scrolled, setScrolled] = useState(false)
  const content = useRef<ViewInstance>(null)

  return (
    <View style={[styles.box, { marginTop: -titleInset }]}>
      <BlurTarget ref={content} style={styles.content}>
        {children({
          paddingTop: titleInset,
          scrollEventThrottle: 16,
          onScroll: (event) => setScrolled(event.nativeEvent.contentOffset.y > SCROLLED_FROM),
        })}
      </BlurTarget>
      {titleInset > 0 && (
        <HeaderScrollSurface
          visible={scrolled}
          target={content}
          layers={edgeBlurLayers}
          tint={dark ? 'dark' : 'extraLight'}
          fallbackColor={colors.backgroundBottomSheet}
          style={[styles.ground, { height: titleHeight + OVERHANG }]}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  box: { flexGrow: 1, flexShrink: 1 },
  content: { flexGrow: 1, flexShrink: 1 },
  ground: {
    position: 'absolute',
    top: 0,
    start: -BOTTOM_SHEET_HORIZONTAL_PADDING,
    end: -BOTTOM_SHEET_HORIZONTAL_PADDING,
  },
})
