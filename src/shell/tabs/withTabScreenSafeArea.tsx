import type { ComponentType } from 'react'

import { PageFrame } from '@/ui/layout/PageFrame'

/** Every tab page is exported through it: the tabs have no safe areas at their sides. */
export function withTabScreenSafeArea(Page: ComponentType) {
  return function TabScreenSafeArea() {
    return (
      <PageFrame>
        <Page />
      </PageFrame>
    )
  }
}
