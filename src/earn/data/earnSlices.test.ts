import { answerRequests, type TestAnswer } from '@/device/preview/answerRequests'
import { phone } from '@/device/preview/phone'
import { clear } from '@/session/authSlice'
import { store } from '@/store'
import { fetchEarnTotalBalance } from '@/wallet/data/statistics/statisticsActions'

import {
  depositSavings,
  fetchFlexTariffs,
  fetchSavingsAccount,
  fetchSavingsTransactions,
} from './savings/savingsActions'
import { clearLatestTransactions } from './savings/savingsSlice'
import { fetchStakingPositions } from './staking/stakingActions'

const { dispatch } = store
const savings = () => store.getState().savingsStore
const staking = () => store.getState().stakingStore

let waiting: ((answer: TestAnswer) => void)[]

beforeEach(() => {
  phone.reset()
  dispatch(clear())
  waiting = []
  answerRequests(() => new Promise((resolve) => waiting.push(resolve)))
})

/** Once a request has gone out, gives what answers it and waits for its outcome. */
async function sent(outcome: Promise<{ meta: { requestStatus: string } }>) {
  while (waiting.length === 0) await new Promise((resolve) => setTimeout(resolve))
  const answer = waiting.shift()
  return async (result: unknown) => {
    answer?.({ body: { result } })
    return (await outcome).meta.requestStatus
  }
}

const ask = async (outcome: Parameters<typeof sent>[0], result: unknown) => (await sent(outcome))(result)

const held = (amount: string) => ({ value: { asset: 'USDT', amount } })
const tariff = (id: string) => ({ id, currency: 'USDT', apy: 5e-7 })
const page = (...types: string[]) => ({
  transactions: types.map((type) => ({ type, amount: held('1').value })),
  count: 31,
})
const transactions = (offset: number, limit: number) =>
  dispatch(fetchSavingsTransactions({ tariff_id: 'a', offset, limit }))

test('an answer without its list fails and keeps what was held; a money request needs no contents', async () => {
  await ask(dispatch(fetchFlexTariffs()), { tariffs: [tariff('a'), { id: 'no currency' }] })
  expect(await ask(dispatch(fetchFlexTariffs()), {})).toBe('rejected')
  expect(savings().flexTariffs).toMatchObject([{ id: 'a', apy: '0.0000005' }])
  expect(savings().loadingState.flexTariffs).toBe(false)
  expect(savings().errors.flexTariffs).not.toBeNull()

  expect(await ask(dispatch(depositSavings({ tariff_id: 'a', amount: held('1').value })), {})).toBe(
    'fulfilled',
  )

  dispatch(clear())
  expect(savings()).toMatchObject({ flexTariffs: [], errors: { flexTariffs: null } })
})

test('a late answer about another account does not replace the one asked for last', async () => {
  const account = (id: string) => ({
    account: { tariff: tariff(id), position: { balance: held('1'), interest: held('0') } },
  })
  const answerFirst = await sent(dispatch(fetchSavingsAccount({ tariff_id: 'a', period: 'ALL' })))
  await ask(dispatch(fetchSavingsAccount({ tariff_id: 'b', period: 'ALL' })), account('b'))
  await answerFirst(account('a'))
  expect(savings().currentAccount?.tariff.id).toBe('b')
})

test('the history is paged beside the latest transactions, of which only the newest request counts', async () => {
  const answerStale = await sent(transactions(0, 5))
  const answerNewest = await sent(transactions(0, 5))
  await answerStale(page('stale'))
  expect(savings().loadingState.latestTransactions).toBe(true)
  await answerNewest(page('latest'))

  await ask(transactions(0, 30), page('replaced'))
  await ask(transactions(0, 30), page('first'))
  await ask(transactions(30, 30), page('second'))
  expect(savings().latestTransactions.items).toMatchObject([{ type: 'latest' }])
  expect(savings().transactions).toMatchObject({ items: [{ type: 'first' }, { type: 'second' }], count: 31 })

  const answerAfterLeaving = await sent(transactions(0, 5))
  dispatch(clearLatestTransactions())
  await answerAfterLeaving(page('late'))
  expect(savings().latestTransactions.items).toEqual([])
})

test('a late answer from before the last one leaves what is held', async () => {
  const positions = (amount: string) => ({
    stake_positions: [
      {
        asset: 'SOL',
        stake_balance: held(amount),
        total_rewards: held('0'),
        claimable_rewards: held('0'),
        ready_for_unstake: held('0'),
      },
    ],
  })
  const answerFirst = await sent(dispatch(fetchStakingPositions()))
  await ask(dispatch(fetchStakingPositions()), positions('2'))
  await answerFirst(positions('1'))
  expect(staking().positions[0]?.stake_balance.value.amount).toBe('2')

  const answerTotal = await sent(dispatch(fetchEarnTotalBalance()))
  await ask(dispatch(fetchEarnTotalBalance()), { eq_asset: 'EUR', total_balance: '2', total_earned: '0' })
  await answerTotal({ eq_asset: 'EUR', total_balance: '1', total_earned: '0' })
  expect(savings().summaryTotalBalanceEq?.amount).toBe('2')
})

test('positions fetched for one asset leave the others in their place', async () => {
  const position = (asset: string, amount: string) => ({
    asset,
    stake_balance: held(amount),
    total_rewards: held('0'),
    claimable_rewards: held('0'),
    ready_for_unstake: held('0'),
  })
  const stakesAfter = async (asset: string | null, ...stake_positions: object[]) => {
    await ask(dispatch(fetchStakingPositions({ asset })), { stake_positions })
    return staking().positions.map((one) => `${one.stake_balance.value.amount} ${one.asset}`)
  }
  await stakesAfter(null, position('SOL', '1'), position('TRX', '2'))
  expect(await stakesAfter('SOL', position('SOL', '3'))).toEqual(['3 SOL', '2 TRX'])
  expect(await stakesAfter('TRX')).toEqual(['3 SOL'])
  expect(await stakesAfter(null, position('TRX', '4'))).toEqual(['4 TRX'])
})
