import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { isIos, isWeb } from '@/core/platform'
import { ROUTER_HEADER_HEIGHT } from '@/ui/theme/tokens'

import { useRouteScrollEdge } from '../scroll/scrollEdge'

/** Bottom padding where the phone has no gesture area. */
const MIN_BOTTOM_OFFSET = 16

/** Room for the status bar and the header. */
export function useHeaderOffset(): number {
  const { top } = useSafeAreaInsets()
  return isWeb ? 0 : top + ROUTER_HEADER_HEIGHT
}

/** The same and the bar that floats below the header. */
export function useScreenTopOffset(): number {
  const headerOffset = useHeaderOffset()
  const { topBarHeight } = useRouteScrollEdge()
  return isWeb ? 0 : headerOffset + (topBarHeight ?? 0)
}

export function useScreenBottomOffset(): number {
  const { bottom } = useSafeAreaInsets()
  return isWeb ? 0 : bottom || MIN_BOTTOM_OFFSET
}

/** iOS insets its lists in place of padding them, and needs a new list for a new inset. */
export function useScreenHeaderInset() {
  const top = useScreenTopOffset()
  if (!isIos) return { listKey: undefined, insetProps: {} }
  return {
    listKey: `header-inset-${top}`,
    insetProps: { contentInset: { top }, scrollIndicatorInsets: { top }, contentOffset: { x: 0, y: -top } },
  }
}
