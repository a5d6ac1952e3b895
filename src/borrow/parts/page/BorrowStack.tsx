import { useBorrowTabVisibility } from '@/session/tabVisibility'
import { useRouteInactive } from '@/shell/guards'
import { FeatureStack, type StackedScreen } from '@/shell/stack/FeatureStack'

const screens: StackedScreen[] = [{ name: '[id]', nested: true }]

/** The pages about credit lines exist only for those who may borrow. */
export function BorrowStack() {
  const { shouldShowTab } = useBorrowTabVisibility()
  useRouteInactive(!shouldShowTab)
  return shouldShowTab ? <FeatureStack screens={screens} /> : null
}
