import { act, renderHook } from '@testing-library/react-native'

import { answerRequests, type TestAnswer } from '@/device/preview/answerRequests'
import { phone } from '@/device/preview/phone'
import { store } from '@/store'
import { withStore } from '@/ui/testing/withStore'

import { useWithdrawalFee } from './useWithdrawalFee'
import { useWithdrawalLimit } from './useWithdrawalLimit'

jest.mock('expo-router', () => ({ useIsFocused: () => true }))

const useFee = () => useWithdrawalFee('btc', 'bitcoin').fee
const useLimit = () => useWithdrawalLimit('btc', { onError: () => {} }).isLimitReached
const limit = (used_amount: string) => ({ max_amount: '1000', used_amount })

beforeEach(() => {
  phone.reset()
  jest.useFakeTimers()
})
afterEach(() => jest.useRealTimers())

const settle = () => act(() => jest.advanceTimersByTimeAsync(0))
const render = (use: () => unknown) => renderHook(use, { wrapper: withStore(store) })
function comeBack() {
  phone.send({ type: 'background' })
  phone.send({ type: 'foreground' })
  return settle()
}

test.each([
  { figure: 'fee', use: useFee, before: { fee: '0.0005' }, now: { fee: '0.002' }, shown: '0.002' },
  { figure: 'limit', use: useLimit, before: limit('1000'), now: limit('0'), shown: false },
])('the $figure is that of the return, though the one from before it comes later', async (row) => {
  const answers: ((answer: TestAnswer) => void)[] = []
  answerRequests(({ path }) => {
    if (path.endsWith(`/user-withdrawal-${row.figure}/btc`)) return new Promise((take) => answers.push(take))
    return { body: path.includes('/config/') ? { gates: [] } : '1' }
  })
  const { result } = await render(row.use)
  await settle()
  await comeBack()
  expect(answers).toHaveLength(2)

  answers[1]?.({ body: row.now })
  await settle()
  answers[0]?.({ body: row.before })
  await settle()
  expect(result.current).toBe(row.shown)
})

test.each([
  { second: 'comes', answer: { body: '1' }, told: 0 },
  { second: 'fails', answer: { status: 502 }, told: 1 },
])('where the second balance $second, a late failure of the first is told $told times', async (row) => {
  const answers: ((answer: TestAnswer) => void)[] = []
  answerRequests(({ path }) => {
    if (path.endsWith('/balances/btc')) return new Promise((take) => answers.push(take))
    return { body: path.includes('/config/') ? { gates: [] } : limit('0') }
  })
  const onError = jest.fn()
  await render(() => useWithdrawalLimit('btc', { onError }))
  await settle()
  await comeBack()

  answers[1]?.(row.answer)
  await settle()
  answers[0]?.({ status: 502 })
  await settle()
  expect(onError).toHaveBeenCalledTimes(row.told)
})
