/*
 * Feeds hand-made thunk actions through the reducer, without a store or a server. Since the order
 * of the actions is free, the tests can let answers arrive late, overtake each other or cross with
 * a change, and then check which lines, ids and marks are left.
 */
import type { UnknownAction } from '@reduxjs/toolkit'

import {
  closeSecuredFinancing,
  fetchSecuredFinancingList,
  fetchSecuredFinancingOne,
  fetchUseSecuredFinancing,
} from './borrowActions'
import { borrowReducer, findCreditLine, isLineChanging } from './borrowSlice'
import { testLine } from './testLine'

/**
 * Flattens one level, so that the pair from `page` can stand beside single actions. The empty
 * action type makes the reducer return its initial state.
 */
const after = (...actions: (UnknownAction | readonly UnknownAction[])[]) =>
  actions.flat().reduce(borrowReducer, borrowReducer(undefined, { type: '' }))

/** The request for a page, and its answer. */
function page(offset: number, ...ids: string[]) {
  // The first element is the request id, such as `0/a,b`. Both actions share it, which lets the
  // reducer match the answer to its request.
  const request = [`${offset}/${ids.join()}`, { limit: 2, offset }] as const
  const list = ids.map((id) => testLine({ id }))
  // The count is 0 for an empty page and otherwise 3, more than the ids given, as if further pages
  // existed.
  return [
    fetchSecuredFinancingList.pending(...request),
    fetchSecuredFinancingList.fulfilled({ list, count: ids.length && 3 }, ...request),
  ] as const
}

const closing = { operation_id: '', secured_financing_id: 'a', secured_financing_version: 1 }

test('later pages are appended, and a new first page keeps the lines that fell off it', () => {
  expect(after(page(0, 'a', 'b'), page(2, 'c')).list.ids).toEqual(['a', 'b', 'c'])

  // The second first page holds only 'a'. 'b' leaves the order but can still be found by its id.
  const probed = after(page(0, 'a', 'b'), page(0, 'a'))
  expect(probed.list).toMatchObject({ ids: ['a'], totalCount: 3 })
  expect(findCreditLine(probed, 'b')?.id).toBe('b')
  expect(findCreditLine(probed, 'constructor')).toBeNull()
})

test('a line that is fetched joins the list and one that is closed leaves it, the count unchanged', () => {
  const { list } = after(
    page(0, 'a'),
    fetchSecuredFinancingOne.fulfilled(testLine({ id: 'z', status: 'CLOSED' }), '', { id: 'z' }),
    closeSecuredFinancing.fulfilled({}, '', closing),
  )
  expect([list.ids, Object.keys(list.items), list.totalCount]).toEqual([['z'], ['z'], 3])
})

test('a late list takes no new line away, and brings no closed one back', () => {
  // The empty page is asked for first and answered last. By then a newer request has been made, so
  // its count of 0 must not replace 3.
  const [askedFirst, answeredLast] = page(0)
  const opened = after(askedFirst, page(0, 'a'), answeredLast)
  expect(opened.list).toMatchObject({ ids: ['a'], totalCount: 3 })

  const [asked, answered] = page(0, 'a', 'b')
  // The answer still contains 'a', because the list was asked for before the line was closed.
  const closed = after(asked, closeSecuredFinancing.fulfilled({}, '', closing), answered)
  expect([closed.list.ids, Object.keys(closed.list.items)]).toEqual([['b'], ['b']])
})

test('an answer that has been overtaken leaves the newer line', () => {
  const read = (version: number) => fetchSecuredFinancingOne.fulfilled(testLine({ version }), '', { id: 'a' })
  expect(findCreditLine(after(read(2), read(1), page(0, 'a')), 'a')?.version).toBe(2)
})

test('a changed line awaits figures that were asked for since, whatever their version', () => {
  const draw = fetchUseSecuredFinancing.fulfilled({}, '', {
    operation_id: '',
    secured_financing_id: 'a',
    secured_financing_version: 1,
    amount: { asset: 'EUR', amount: '1' },
  })
  // The same request id in both orders below. Asked before the draw, its answer may show old
  // figures and the line stays marked; asked after it, the mark goes, though the version is 1 both
  // times.
  const ask = fetchSecuredFinancingOne.pending('1', { id: 'a' })
  const answer = fetchSecuredFinancingOne.fulfilled(testLine({ version: 1 }), '1', { id: 'a' })
  expect(isLineChanging(after(ask, draw, answer), 'a')).toBe(true)
  expect(isLineChanging(after(draw, ask, answer), 'a')).toBe(false)
})

test('a failure is noted and keeps what is known', () => {
  const failed = after(
    page(0, 'a'),
    fetchSecuredFinancingList.pending('', { limit: 1 }),
    fetchSecuredFinancingList.rejected(new Error('lost'), '', { limit: 1 }),
  )
  expect(failed).toMatchObject({
    list: { ids: ['a'] },
    loadingState: { list: false },
    errors: { list: { message: 'lost' } },
  })
})
