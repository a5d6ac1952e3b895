/*
 * Decides from scroll and layout events whether the toolbar must appear in the tab header. The two
 * layout handlers store measured heights in a ref, onScroll compares them with the scroll position
 * through toolbarInView, and the resulting boolean drives an effect that sets or clears the
 * header. The caller has to attach all three returned handlers, or the comparison works with
 * zeros.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { LayoutChangeEvent } from 'react-native'

import { HeaderContainer } from '@/shell/headers/HeaderContainer'
import { useSetTabsHeaderOptions } from '@/shell/tabs/TabsHeaderProvider'
import { UiRow } from '@/ui/layout/UiRow'
import type { ScrollHandler } from '@/ui/scroll/useScreenScroll'

import { WalletToolbar, type WalletToolbarProps } from './WalletToolbar'
import { toolbarInView } from './walletView'

/** Puts the toolbar in the place of the tab header while the one in the list has slid under it. */
export function useFloatingToolbar(toolbar: WalletToolbarProps) {
  const setHeaderOptions = useSetTabsHeaderOptions()
  const place = useRef({ top: 0, height: 0 })
  const [floating, setFloating] = useState(false)

  // An effect event sees the latest toolbar props when called, so the callback in them need not be
  // a dependency of the effect below.
  const showToolbar = useEffectEvent(() => {
    setHeaderOptions({
      header: (
        <HeaderContainer floating>
          <UiRow
            column
            offsetTop={4}
            offsetBottom={4}
            offsetLeft={8}
            offsetRight={8}
            styleContainer={{ flex: 1 }}
          >
            <WalletToolbar {...toolbar} />
          </UiRow>
        </HeaderContainer>
      ),
    })
  })
  const showStandardHeader = useEffectEvent(() => setHeaderOptions({ header: null }))
  // The header holds an element built at the time of the call, so it must be set again when
  // hidesSmallBalances changes, or its toggle would show the old state. The cleanup restores the
  // standard header when floating ends and on unmount.
  useEffect(() => {
    if (!floating) return undefined
    showToolbar()
    return () => showStandardHeader()
  }, [floating, toolbar.hidesSmallBalances])

  const onScroll: ScrollHandler = ({ nativeEvent }) => {
    const scroll = { offset: nativeEvent.contentOffset.y, visible: nativeEvent.layoutMeasurement.height }
    // Called on each scroll event, but setting an unchanged boolean does not run the effect again.
    setFloating(!toolbarInView(place.current, scroll))
  }

  return {
    onScroll,
    /** For what stands above the toolbar in the list, from the list's first line on. */
    onLayoutAbove: ({ nativeEvent }: LayoutChangeEvent) => {
      place.current.top = nativeEvent.layout.height
    },
    onLayoutToolbar: ({ nativeEvent }: LayoutChangeEvent) => {
      place.current.height = nativeEvent.layout.height
    },
  }
}
