import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'

import { isRecord } from '../api/readers'
import { useMaintenanceEnd } from '../api/useMaintenanceEnd'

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
  /** What the last request was, if it has failed. */
  failed: RequestKind | null
}

type RequestKind = 'restart' | 'refresh' | 'more'

const emptyList = {
  items: [],
  count: 0,
  page: 1,
  isReady: false,
  isLoadingMoreData: false,
  isRefreshing: false,
  failed: null,
}

export type Paged<Item> = ReturnType<typeof useInfiniteScroll<Item>>

/**
 * A new record pushes the last one of a page onto the next, where it comes once more. Records without an id may be
 * equal and yet two: of those, as many are repeated as have been `added` since.
 */
function append<Item>(items: Item[], records: Item[], added: number): Item[] {
  const idOf = (item: Item) => isRecord(item) && (item.id ?? item.public_id ?? item.transaction_id)
  const known = new Set(items.map(idOf))
  const isRepeated = (record: Item, index: number) => {
    const id = idOf(record)
    return id ? known.has(id) : index < added
  }
  return [...items, ...records.filter((record, index) => !isRepeated(record, index))]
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
  const newest = useRef({ fetcher, onError })
  useLayoutEffect(() => {
    newest.current = { fetcher, onError }
  })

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
      const { records, count } = await newest.current.fetcher({ page, page_size: pageSize })
      settle({
        items: page === 1 ? records : append(latest.current.items, records, count - latest.current.count),
        count,
        page,
        failed: null,
      })
    } catch (error) {
      if (settle({ failed: kind })) newest.current.onError(error)
    }
  }

  const start = useEffectEvent(() => void load(1, 'restart'))
  useEffect(() => {
    start()
    return () => {
      current.current = undefined
    }
  }, [])
  useMaintenanceEnd(() => {
    const { failed, page } = latest.current
    if (failed && !current.current) void load(failed === 'more' ? page + 1 : 1, failed)
  })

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
      // Counted by pages too: records that were unreadable or came twice are missing from the items.
      if (!isReady || current.current || items.length >= count || page * pageSize >= count) return
      update({ isLoadingMoreData: true })
      await load(page + 1, 'more')
    },
  }
}
