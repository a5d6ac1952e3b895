import type { ColorValue, ViewProps } from 'react-native'
import { RefreshControl } from 'react-native'

export interface PullToRefreshProps extends ViewProps {
  refreshing: boolean
  onRefresh: () => void
  /** How far below the list's top the spinner stands. */
  offset?: number
  color?: ColorValue
}

/** For the property `refreshControl` of a scroll view or list. */
export function PullToRefresh({ offset, color, ...props }: PullToRefreshProps) {
  return (
    <RefreshControl
      progressViewOffset={offset}
      colors={color === undefined ? undefined : [color]}
      {...props}
    />
  )
}
