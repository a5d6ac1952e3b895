import type { Action } from '@reduxjs/toolkit'
import { act, renderHook } from '@testing-library/react-native'

import { store } from '@/store'
import { withStore } from '@/ui/testing/withStore'

import { fetchBalances } from './financeActions'
import { transferUnanswered } from './financeSlice'
import { useUnsettledTransfer } from './useUnsettledTransfer'

jest.mock('expo-router', () => ({ useIsFocused: () => true }))

const { pending, fulfilled } = fetchBalances
const stalled = () => new Promise(() => {})
const useForms = () => ({
  withdrawal: useUnsettledTransfer('balances', stalled),
  savings: useUnsettledTransfer('savings', stalled, true),
})

test('forms wait for the balances of this run, and after a lost answer for those asked for since', async () => {
  const { result } = await renderHook(useForms, { wrapper: withStore(store) })
  const happens = (...actions: Action[]) => act(() => actions.forEach((action) => store.dispatch(action)))
  expect(result.current).toEqual({ withdrawal: true, savings: true })

  await happens(pending('1'), fulfilled({}, '1'))
  expect(result.current).toEqual({ withdrawal: false, savings: false })

  await happens(pending('2'), transferUnanswered(), pending('3'), fulfilled({}, '2'))
  expect(result.current).toEqual({ withdrawal: true, savings: true })

  await happens(fulfilled({}, '3'))
  expect(result.current).toEqual({ withdrawal: false, savings: true })
})
