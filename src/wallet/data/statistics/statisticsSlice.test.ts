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

test('the home total is the latest that has come, whatever becomes of the other requests', () => {
  const asked = [
    pending('first'),
    pending('second'),
    pending('last'),
    pending('failed'),
    rejected(null, 'failed'),
  ].reduce(statisticsReducer, statisticsReducer(undefined, { type: 'start' }))
  expect(asked.homeTotalBalanceLoading).toBe(true)

  const lastFailed = [fulfilled(answer('100'), 'second'), rejected(null, 'last')].reduce(
    statisticsReducer,
    asked,
  )
  expect(lastFailed).toMatchObject({ homeTotalBalance: { total: '100' }, homeTotalBalanceLoading: false })

  const overtaken = [fulfilled(answer('50'), 'last'), fulfilled(answer('100'), 'second')].reduce(
    statisticsReducer,
    asked,
  )
  expect(overtaken.homeTotalBalance?.total).toBe('50')
})
