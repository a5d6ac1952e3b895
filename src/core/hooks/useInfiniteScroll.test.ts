import { act, renderHook } from '@testing-library/react-native'

import { useInfiniteScroll, type PagedRecords, type PageRequest } from './useInfiniteScroll'

interface Call extends PageRequest {
  answer: (count: number) => Promise<void>
  fail: (error: Error) => Promise<void>
}

/** A list whose server answers when the test says so, with records that count on over all pages. */
async function openList(pageSize: number) {
  const calls: Call[] = []
  const onError = jest.fn()
  const fetcher = (request: PageRequest) =>
    new Promise<PagedRecords<number>>((resolve, reject) => {
      const first = (request.page - 1) * request.page_size
      calls.push({
        ...request,
        answer: (count) => {
          const length = Math.min(request.page_size, count - first)
          return act(async () => resolve({ count, records: Array.from({ length }, (_, i) => first + i) }))
        },
        fail: (error) => act(async () => reject(error)),
      })
    })
  const hook = await renderHook(() => useInfiniteScroll(fetcher, onError, pageSize))
  return { ...hook, calls, onError, last: () => calls[calls.length - 1] }
}

test('loads page after page to the end', async () => {
  const { result, calls, last } = await openList(2)
  expect(result.current).toMatchObject({ isReady: false, isEmptyItemsList: true })
  await last()?.answer(5)

  await act(async () => {
    void result.current.fetchMoreData()
    void result.current.fetchMoreData()
  })
  expect(result.current.isLoadingMoreData).toBe(true)
  await last()?.answer(5)
  await act(async () => void result.current.fetchMoreData())
  await last()?.answer(5)
  await act(async () => void result.current.fetchMoreData())

  expect(calls.map(({ page }) => page)).toEqual([1, 2, 3])
  expect(result.current).toMatchObject({ items: [0, 1, 2, 3, 4], page: 3, isLoadingMoreData: false })
})

test('only the newest request counts', async () => {
  const { result, calls, onError } = await openList(2)
  await calls[0]?.answer(4)
  await act(async () => void result.current.fetchMoreData())
  await act(async () => {
    void result.current.refreshData()
    void result.current.refreshData()
  })
  expect(calls).toHaveLength(3)
  expect(result.current).toMatchObject({ items: [0, 1], isRefreshing: true, isLoadingMoreData: false })

  await calls[2]?.answer(3)
  await calls[1]?.fail(new Error('late'))
  expect(result.current).toMatchObject({ items: [0, 1], count: 3, page: 1, isRefreshing: false })
  expect(onError).not.toHaveBeenCalled()
})

test('a failure is told once and keeps the list; after a restart it is empty', async () => {
  const { result, calls, last, onError, unmount } = await openList(2)
  await last()?.answer(4)
  await act(async () => void result.current.fetchMoreData())
  await last()?.fail(new Error('offline'))
  expect(onError).toHaveBeenCalledTimes(1)
  expect(result.current).toMatchObject({ items: [0, 1], page: 1, isLoadingMoreData: false })

  await act(async () => void result.current.fetchMoreData())
  expect(last()?.page).toBe(2)
  await act(async () => void result.current.restartData())
  expect(result.current).toMatchObject({ items: [], isReady: false })

  await unmount()
  await last()?.fail(new Error('nobody is there'))
  expect([calls.length, onError.mock.calls.length]).toEqual([4, 1])
})

test.each(['id', 'transaction_id'])('an %s that two pages bring shows once', async (name) => {
  const record = (id: number, status = 'PENDING') => ({ [name]: id, status })
  const pages = [
    [record(3), record(2)],
    [record(2, 'CLEARED'), record(1)],
  ]
  const { result } = await renderHook(() =>
    useInfiniteScroll(async ({ page }) => ({ count: 4, records: pages[page - 1] ?? [] }), jest.fn(), 2),
  )
  await act(result.current.fetchMoreData)
  expect(result.current.items.map((item) => item[name])).toEqual([3, 2, 1])
})

test('of equal records without an id only those show once that a new one has pushed onto the next page', async () => {
  const interest = { type: 'INTEREST', amount: '0.01' }
  const pages = [
    { count: 5, records: [interest, interest] },
    { count: 5, records: [interest, interest] },
    { count: 6, records: [interest, interest] },
  ]
  const { result } = await renderHook(() =>
    useInfiniteScroll(async ({ page }) => pages[page - 1] ?? { count: 0, records: [] }, jest.fn(), 2),
  )
  await act(result.current.fetchMoreData)
  expect(result.current.items).toHaveLength(4)
  await act(result.current.fetchMoreData)
  expect(result.current.items).toHaveLength(5)
})

test('a restart asks the newest fetcher', async () => {
  const former = async () => ({ count: 1, records: [{ id: 1 }] })
  const { result, rerender } = await renderHook(
    (fetcher: typeof former) => useInfiniteScroll(fetcher, jest.fn()),
    { initialProps: former },
  )
  const { restartData } = result.current
  await rerender(async () => ({ count: 1, records: [{ id: 9 }] }))
  await act(restartData)
  expect(result.current.items).toEqual([{ id: 9 }])
})
