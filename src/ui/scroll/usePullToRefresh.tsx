import { useState } from 'react'

import { PullToRefresh } from '@/device/PullToRefresh'

import { useScreenTopOffset } from '../layout/screenOffsets'

/** For a scroll view under the header: its spinner turns while `load` runs, also when `refresh` is called by hand. */
export function usePullToRefresh(load: () => Promise<unknown>) {
  const offset = useScreenTopOffset()
  const [refreshing, setRefreshing] = useState(false)

  const refresh = () => {
    setRefreshing(true)
    void load().finally(() => setRefreshing(false))
  }

  return {
    refresh,
    refreshing,
    refreshControl: <PullToRefresh refreshing={refreshing} onRefresh={refresh} offset={offset} />,
  }
}
