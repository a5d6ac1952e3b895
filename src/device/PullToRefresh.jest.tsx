import { useEffect, useEffectEvent } from 'react'
import { View } from 'react-native'

import { onPhoneEvent } from '@/device/preview/events'
import type { PullToRefreshProps } from '@/device/PullToRefresh'

/** Without a layout every list is in view. */
export function PullToRefresh({
  refreshing,
  onRefresh,
  offset: _offset,
  color: _color,
  ...props
}: PullToRefreshProps) {
  const pull = useEffectEvent(() => {
    if (!refreshing) onRefresh()
  })
  useEffect(() => onPhoneEvent('refresh', () => pull()), [])

  return <View aria-busy={refreshing} {...props} />
}
