/*
 * Drives useQuickExchangePairs through the app's store, with the requests answered by the test.
 * Each rate request is held open as a function in a list, so the test decides when it settles; the
 * others are answered at once. Three rounds of three rates follow: one abandoned when the holdings
 * change, one that completes, and one started by the return to the foreground.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'

import { answerRequests, type TestAnswer } from '@/device/preview/answerRequests'
import { phone } from '@/device/preview/phone'
import { store } from '@/store'
import { fetchBalances } from '@/wallet/data/finance/financeActions'

import { useQuickExchangePairs } from './useQuickExchangePairs'

// Focus is fixed, so that home comes to the front again only through the background and foreground
// events sent below.
jest.mock('expo-router', () => ({ useIsFocused: () => true }))

const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>
const result = (value: unknown): TestAnswer => ({ body: { result: value } })

test('asks for the rate and the change of each pair when home comes to the front, and drops what an abandoned run brings', async () => {
  let holdings: Record<string, string> = { BTC: '9', ETH: '8' }
  const rates: ((amount: string) => void)[] = []
  const changes: unknown[] = []
  answerRequests(({ path, body }) => {
    if (path.endsWith('wallet/summary')) {
      const by_asset = Object.entries(holdings).map(([asset, amount]) => ({
        asset,
        amount,
        amount_eq: amount,
      }))
      return result({ by_asset })
    }
    if (path.endsWith('info/list'))
      return result({ list: ['BTC', 'ETH', 'ADA', 'EUR', 'USDC', 'USDT'].map((asset) => ({ asset })) })
    if (path.endsWith('exchange/rate'))
      return new Promise((answer) => rates.push((amount) => answer(result({ average_price: { amount } }))))
    // A request the test does not foresee fails.
    if (!path.endsWith('info/batch')) return { status: 500 }
    changes.push(body)
    return result({ list: [{ asset: 'BTC', changes: { percent_change_1d: 0 } }] })
  })
  const hook = await renderHook(useQuickExchangePairs, { wrapper })
  await waitFor(() => expect(rates).toHaveLength(3))

  // ADA with 7 becomes the third largest holding, so the third pair turns from the fixed eur/usdt
  // into ada/usdt. The changed keys abandon the first run and ask for three more rates.
  holdings = { ...holdings, ADA: '7' }
  await act(() => store.dispatch(fetchBalances()))
  await waitFor(() => expect(rates).toHaveLength(6))
  // Late answers to the abandoned run: they must neither reach a row nor end the loading.
  await act(async () => rates.slice(0, 3).forEach((answer) => answer('1')))
  expect(hook.result.current).toMatchObject({ isLoading: true, pairs: Array(3).fill({ rate: null }) })

  await act(async () => ['60000', '', '0.5'].forEach((amount, index) => rates[3 + index]?.(amount)))
  await waitFor(() => expect(hook.result.current.isLoading).toBe(false))
  // The second pair has no rate but still gets its change, and a change of 0 is kept rather than
  // taken for a missing one.
  expect(hook.result.current.pairs).toMatchObject([
    { from: 'btc', to: 'eur', rate: '60000', percentChange: 0 },
    { from: 'eth', to: 'usdc', rate: null, percentChange: 0 },
    { from: 'ada', to: 'usdt', rate: '0.5', percentChange: 0 },
  ])

  // New amounts in the same order are the same pairs.
  holdings = { ...holdings, BTC: '10' }
  await act(() => store.dispatch(fetchBalances()))
  expect(rates).toHaveLength(6)
  // Three and not six: the abandoned run stopped after its rates, before it asked for any change.
  expect(changes).toHaveLength(3)
  expect(changes).toContainEqual({ scopes: ['exchange'], assets: [{ asset: 'eth' }], equivalent: 'USD' })

  // The former prices stay in view until the new ones come.
  await act(async () => phone.send({ type: 'background' }))
  await act(async () => phone.send({ type: 'foreground' }))
  await waitFor(() => expect(rates).toHaveLength(9))
  expect(hook.result.current).toMatchObject({ isLoading: false, pairs: [{ rate: '60000' }, {}, {}] })
  // Index 6 is the first rate of the third round, that of btc/eur. It reaches its row while the
  // other two are still open.
  await act(async () => rates[6]?.('70000'))
  await waitFor(() => expect(hook.result.current.pairs[0]?.rate).toBe('70000'))
})
