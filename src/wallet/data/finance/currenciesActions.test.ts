import { answerRequests, type TestAnswer } from '@/device/preview/answerRequests'
import { store } from '@/store'

import { fetchConfig, fetchCurrencyConfig } from './currenciesActions'

const usdt = (enabled: boolean) => ({ wallets_enabled: enabled, gates: [] })

test('an overtaken configuration opens no network again that has closed since', async () => {
  const answers: ((answer: TestAnswer) => void)[] = []
  answerRequests(() => new Promise((take) => answers.push(take)))
  const all = store.dispatch(fetchConfig())
  const one = store.dispatch(fetchCurrencyConfig('usdt'))
  await new Promise(setImmediate)

  answers[1]?.({ body: usdt(false) })
  const { payload: closed } = await one
  answers[0]?.({ body: { currencies: { USDT: usdt(true), BTC: usdt(true) } } })
  const { currencies } = await all.unwrap()
  expect(currencies.USDT).toEqual(closed)
  expect(currencies.BTC).not.toEqual(closed)
})
