import { store } from '@/store'

import { fetchRecentPayments } from './financeActions'
import type { PaymentRecord } from './FinanceAPI'

test('a slow answer does not bring back a transfer that has ended', () => {
  const { pending, fulfilled } = fetchRecentPayments
  const underWay = [{ public_id: 'p1' } as PaymentRecord]
  for (const step of [pending('1'), pending('2'), fulfilled([], '2'), fulfilled(underWay, '1')]) {
    store.dispatch(step)
  }
  expect(store.getState().financeStore.recentPayments).toEqual([])

  store.dispatch(pending('3'))
  store.dispatch(fulfilled(underWay, '3'))
  expect(store.getState().financeStore.recentPayments).toEqual(underWay)
})
