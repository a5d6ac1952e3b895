import { useDeferredValue } from 'react'
import { View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { useLocale } from '@/i18n/useLocale'
import { HorizontalSafeArea } from '@/ui/layout/HorizontalSafeArea'
import { HeaderScrollSurface } from '@/ui/scroll/HeaderScrollSurface'
import { useScrollEdge } from '@/ui/scroll/scrollEdge'
import {
  HEADER_SURFACE_OVERHANG,
  headerOverlay,
  headerOverlayBackground,
  ROUTER_HEADER_HEIGHT,
} from '@/ui/theme/tokens'

import type { TabItem } from './tabs'
import { useTabsHeaderOptions } from './TabsHeaderProvider'
import { MainPrivateHeader } from '../headers/MainPrivateHeader'

/** The one header that floats over the tab pages; each page may change it. */
export function TabsHeader({ tab }: { tab: TabItem | undefined }) {
  const { t } = useLocale()
  const { top } = useSafeAreaInsets()
  const { scrolled, topBarHeight, page } = useScrollEdge(tab?.name)
  const { title, header, headerShown = true } = useTabsHeaderOptions(tab?.name)
  // Nothing has scrolled under the header in the launch's first frame, which so does without the blur's layers.
  const drawn = useDeferredValue(true, false)
  if (!headerShown) return null

  // A page with a floating bar of its own draws the surface of both.
  const surface = drawn && topBarHeight === null && (
    <HeaderScrollSurface
      visible={scrolled}
      target={page}
      style={[headerOverlayBackground, { height: top + ROUTER_HEADER_HEIGHT + HEADER_SURFACE_OVERHANG }]}
    />
  )
  return (
    <View pointerEvents="box-none" style={headerOverlay}>
      {surface}
      <HorizontalSafeArea>
        {header ?? (
          <MainPrivateHeader
            floating
            containerMarginHorizontal={0}
            title={title ?? (tab?.title && t(tab.title))}
          />
        )}
      </HorizontalSafeArea>
    </View>
  )
}
