import { useEffect, useEffectEvent, useRef } from 'react'

import { type Paged, useInfiniteScroll } from '@/core/hooks/useInfiniteScroll'
import { useIsInFront } from '@/core/hooks/useIsInFront'
import { usePollWhileFocused } from '@/core/hooks/usePollWhileFocused'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { useError } from '@/ui/feedback/useError'

import { useTabParams } from './useTabParams'
import { fetchSecuredFinancingArchive } from '../../data/borrowActions'
import type { SecuredFinancing } from '../../data/creditLineRecords'
import { useBorrowActions } from '../../data/useBorrowActions'

/** The open lines, page by page and kept fresh while their screen is in front. */
export function useCreditLines() {
  const dispatch = useAppDispatch()
  const { errorAlert } = useError()
  const { fetchBorrowList, fetchLendingAssets } = useBorrowActions()
  const list = useInfiniteScroll(fetchBorrowList, errorAlert)
  // A line that has changed or been closed is known before the list has been read again.
  const known = useAppSelector((state) => state.borrowStore.list.items)
  const items = list.items.flatMap(({ id }) => known[id] ?? [])
  const lines = { ...list, items, isEmptyItemsList: items.length === 0 }
  const hasArchive = useAppSelector((state) => state.borrowStore.archive.totalCount > 0)
  const isEmpty = lines.isReady && lines.isEmptyItemsList

  const loadAssets = useEffectEvent(() => void fetchLendingAssets())
  useEffect(() => loadAssets(), [])

  useEffect(() => {
    if (isEmpty) void dispatch(fetchSecuredFinancingArchive({ limit: 1, offset: 0 }))
  }, [isEmpty, dispatch])

  useRefreshOnReturn(lines)
  usePollWhileFocused(lines.refreshData, { fetchOnFocus: false })

  return { lines, isEmpty, hasArchive }
}

/**
 * Refreshes when the screen comes back into focus, gets the parameter `reload`, or sees the end of a change that the
 * user has not waited for; once if these come together.
 */
function useRefreshOnReturn({ isRefreshing, refreshData }: Paged<SecuredFinancing>) {
  const focused = useIsInFront()
  const { reload, clear } = useTabParams()
  const outdated = useAppSelector((state) => state.borrowStore.isListOutdated)
  const wasFocused = useRef(focused)

  const refresh = useEffectEvent(() => {
    if (reload) clear('reload')
    void refreshData()
  })

  useEffect(() => {
    const returned = focused && !wasFocused.current
    wasFocused.current = focused
    // A refresh under way may have left before the change was made: its end is waited for.
    if (focused && !isRefreshing && (returned || reload || outdated)) refresh()
  }, [focused, reload, outdated, isRefreshing])
}
