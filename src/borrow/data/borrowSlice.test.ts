import type { UnknownAction } from '@reduxjs/toolkit'

import {
  closeSecuredFinancing,
  fetchSecuredFinancingList,
  fetchSecuredFinancingOne,
  fetchUseSecuredFinancing,
} from './borrowActions'
import { borrowReducer, findCreditLine, isLineChanging } from './borrowSlice'
import { testLine } from './testLine'

const after = (...actions: UnknownAction[]) =>
  actions.reduce(borrowReducer, borrowReducer(undefined, { type: '' }))

const page = (offset: number, ...ids: string[]) =>
  fetchSecuredFinancingList.fulfilled({ list: ids.map((id) => testLine({ id })), count: 3 }, '', {
    limit: 2,
    offset,
  })

test('later pages are appended, and a new first page keeps the lines that fell off it', () => {
  expect(after(page(0, 'a', 'b'), page(2, 'c')).list.ids).toEqual(['a', 'b', 'c'])

  const probed = after(page(0, 'a', 'b'), page(0, 'a'))
  expect(probed.list).toMatchObject({ ids: ['a'], totalCount: 3 })
  expect(findCreditLine(probed, 'b')?.id).toBe('b')
  expect(findCreditLine(probed, 'constructor')).toBeNull()
})

test('a line that is fetched joins the list and one that is closed leaves it, the count unchanged', () => {
  const closing = { operation_id: '', secured_financing_id: 'a', secured_financing_version: 1 }
  const { list } = after(
    page(0, 'a'),
    fetchSecuredFinancingOne.fulfilled(testLine({ id: 'z', status: 'CLOSED' }), '', { id: 'z' }),
    closeSecuredFinancing.fulfilled({}, '', closing),
  )
  expect([list.ids, Object.keys(list.items), list.totalCount]).toEqual([['z'], ['z'], 3])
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
