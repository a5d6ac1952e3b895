import { fetchHomeTotalBalance } from './statisticsActions'
import { statisticsReducer } from './statisticsSlice'

const { pending, fulfilled, rejected } = fetchHomeTotalBalance
const answer = (total: string) => ({
  eq_asset: 'EUR',
  total,
  wallet: total,
  earn: '',
  trade: '',
  collateral: '',
})

test('only the last request for the home total counts', () => {
  const asked = [pending('first'), pending('second'), pending('last'), rejected(null, 'first')].reduce(
    statisticsReducer,
    statisticsReducer(undefined, { type: 'start' }),
  )
  expect(asked.homeTotalBalanceLoading).toBe(true)

  const answered = [fulfilled(answer('50'), 'last'), fulfilled(answer('100'), 'second')].reduce(
    statisticsReducer,
    asked,
  )
  expect(answered.homeTotalBalance?.total).toBe('50')
})
