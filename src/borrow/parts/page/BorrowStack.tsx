import { useBorrowTabVisibility } from '@/session/tabVisibility'
import { useRouteInactive } from '@/shell/guards'
import { FeatureStack } from '@/shell/stack/FeatureStack'

/** The pages about credit lines exist only for those who may borrow. */
export function BorrowStack() {
  const { shouldShowTab } = useBorrowTabVisibility()
  useRouteInactive(!shouldShowTab)
  return shouldShowTab ? <FeatureStack /> : null
}
