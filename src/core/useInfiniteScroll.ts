import { useEffect, useEffectEvent, useRef, useState } from 'react'

export interface PageRequest {
  /** Counts from 1. */
  page: number
  page_size: number
}

export interface PagedRecords<Item> {
  records: Item[]
  /** Records on all pages together. */
  count: number
}

interface List<Item> {
  items: Item[]
  count: number
  /** The last page in the list. */
  page: number
  /** The first answer has come, or failed. */
  isReady: boolean
  isLoadingMoreData: boolean
  isRefreshing: boolean
}

type RequestKind = 'restart' | 'refresh' | 'more'

const emptyList = {
  items: [],
  count: 0,
  page: 1,
  isReady: false,
  isLoadingMoreData: false,
  isRefreshing: false,
}

/**
 * A list that the server hands out page by page. Only the answer to the newest request counts. Failures go to
 * `onError`, as a rule `errorAlert` of `useError`; the list then keeps what it has.
 */
export function useInfiniteScroll<Item>(
  fetcher: (request: PageRequest) => Promise<PagedRecords<Item>>,
  onError: (error: unknown) => void,
  pageSize = 30,
) {
  const [list, setList] = useState<List<Item>>(emptyList)
  // The newest state: presses and answers may come before the screen is drawn again.
  const latest = useRef<List<Item>>(emptyList)
  const current = useRef<{ kind: RequestKind }>(undefined)

  const update = (change: Partial<List<Item>>) => {
    latest.current = { ...latest.current, ...change }
    setList(latest.current)
  }

  const load = async (page: number, kind: RequestKind) => {
    const request = { kind }
    current.current = request
    const settle = (change: Partial<List<Item>>) => {
      if (current.current !== request) return false
      current.current = undefined
      update({ ...change, isReady: true, isLoadingMoreData: false, isRefreshing: false })
      return true
    }
    try {
      const { records, count } = await fetcher({ page, page_size: pageSize })
      settle({ items: page === 1 ? records : [...latest.current.items, ...records], count, page })
    } catch (error) {
      if (settle({})) onError(error)
    }
  }

  const start = useEffectEvent(() => void load(1, 'restart'))
  useEffect(() => {
    start()
    return () => {
      current.current = undefined
    }
  }, [])

  return {
    ...list,
    isEmptyItemsList: list.items.length === 0,

    /** Empties the list and begins anew, after a changed search. */
    restartData: () => {
      update(emptyList)
      return load(1, 'restart')
    },

    /** Loads the first page again while the old items stay in view. */
    refreshData: async () => {
      if (current.current?.kind === 'refresh') return
      update({ isLoadingMoreData: false, isRefreshing: true })
      await load(1, 'refresh')
    },

    /** Loads the next page, if there is one: for when the end of the list comes into view. */
    fetchMoreData: async () => {
      const { isReady, items, count, page } = latest.current
      if (!isReady || current.current || items.length >= count) return
      update({ isLoadingMoreData: true })
      await load(page + 1, 'more')
    },
  }
}
