import type { ComponentType } from 'react'

import { HorizontalSafeArea } from '@/ui/layout/HorizontalSafeArea'
import { flex1 } from '@/ui/theme/tokens'

/** Every tab page is exported through it: the tabs have no safe areas at their sides. */
export function withTabScreenSafeArea(Page: ComponentType) {
  return function TabScreenSafeArea() {
    return (
      <HorizontalSafeArea style={flex1}>
        <Page />
      </HorizontalSafeArea>
    )
  }
}
