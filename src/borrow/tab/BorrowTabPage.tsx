import { useEffect, useEffectEvent } from 'react'

import { useIsInFront } from '@/core/hooks/useIsInFront'
import { routeId } from '@/core/links/routeText'
import { useBorrowTabVisibility } from '@/session/tabVisibility'
import { useRouteInactive } from '@/shell/guards'
import { navigateToCreditLineDetails } from '@/shell/navigation'
import { withTabScreenSafeArea } from '@/shell/tabs/withTabScreenSafeArea'
import { Loading } from '@/ui/controls/Loading'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'
import { flex1 } from '@/ui/theme/tokens'

import { BorrowOnboarding } from './BorrowOnboarding'
import { useBorrowView } from './useBorrowView'
import { BorrowListSection } from '../parts/list/BorrowListSection'
import { useTabParams } from '../parts/list/useTabParams'

function Page() {
  const { shouldShowTab } = useBorrowTabVisibility()
  // A tab stays mounted behind the others: from there it must not take the user anywhere.
  const focused = useIsInFront()
  useRouteInactive(focused && !shouldShowTab)
  return shouldShowTab ? <Content /> : null
}

function Content() {
  const view = useBorrowView()
  const leaving = useLinkedLine()
  if (leaving) return null

  return (
    <UiScreenContainer testID="borrow-screen">
      {view === 'loading' && <Loading />}
      {view === 'zeroState' && <BorrowOnboarding />}
      {view === 'content' && (
        <UiScreenContainer.ContentRow column styleContainer={flex1}>
          <BorrowListSection />
        </UiScreenContainer.ContentRow>
      )}
    </UiScreenContainer>
  )
}

/** A link may name a line, whose details then open over the tab. True while that is under way. */
function useLinkedLine(): boolean {
  const { id: given, clear } = useTabParams()
  const linked = given !== undefined

  const follow = useEffectEvent(() => {
    const id = routeId(given)
    clear('id')
    if (id) navigateToCreditLineDetails(id)
  })
  useEffect(() => {
    if (linked) follow()
  }, [linked])

  return linked
}

export const BorrowTabPage = withTabScreenSafeArea(Page)
