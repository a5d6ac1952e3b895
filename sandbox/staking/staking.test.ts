/** @jest-environment node */
import { type RunningServer, startServer } from '../machinery/startServer.ts'
import { testClient } from '../machinery/testClient.ts'

let server: RunningServer
beforeAll(async () => {
  server = await startServer()
})
afterAll(() => server.close())

async function enter(world: string) {
  const client = testClient(server.url, world)
  const gina = await client.as('gina')
  const ask = (path: string, body: object = {}) => gina.post(`product/application/staking/v1/${path}`, body)
  return {
    ask,
    waitDays: (days: number) => client.control('POST', 'clock', { advance: days * 86_400 }),
    /** Wallet, stake, ready and claimable. */
    async holding(asset: string) {
      const { balances, staking } = await client.control('GET', 'users/gina@example.com')
      const position = staking.positions.find((one: { asset: string }) => one.asset === asset)
      const parts = ['stake_balance', 'ready_for_unstake', 'claimable_rewards']
      return [balances[asset], ...parts.map((part) => position[part].value.amount)].join(' ')
    },
  }
}

test('the history of the seed is paged from its newest entry', async () => {
  const { ask } = await enter('seed')
  // One finished deposit, 400 rewards, one claim and one pending deposit make 403. The pending one
  // is older than the last reward and so comes second.
  expect((await ask('transactions/list', { asset: 'SOL', limit: 2 })).result).toMatchObject({
    count: 403,
    transactions: [
      { id: 'st100107-1-403', time: '2026-09-05T00:00:00Z' },
      { id: 'st100107-1-402', status: 'PENDING' },
    ],
  })
})

test.each([
  ['deposit', '0.009', 'too_small_amount'],
  ['deposit', '4', 'insufficient_funds_error'],
  ['claim_rewards', '0.51', 'no_enough_funds'],
  ['withdraw', '9.5', 'no_enough_funds'],
])('%s refuses %s SOL with %s', async (path, amount, code) => {
  const { ask } = await enter('refusals')
  expect((await ask(`positions/${path}`, { operation_id: 'a', asset: 'SOL', amount })).error.code).toBe(code)
})

test('a stake activates, earns, is claimed, earns once more when unstaked, and comes back', async () => {
  const { ask, waitDays, holding } = await enter('life')
  const operate = (path: string, amount: string) =>
    ask(`positions/${path}`, { operation_id: path, asset: 'TRX', amount })
  // Sent twice under one operation id, since the path serves as the id: the second must take
  // nothing, so 8000 less 7300 leaves 700.
  await operate('deposit', '7300')
  await operate('deposit', '7300')
  expect(await holding('TRX')).toBe('700 7300 0 0')

  // Two midnights pass, but the stake needs one day to activate, so only the second pays its 0.9.
  await waitDays(2)
  expect(await holding('TRX')).toBe('700 7300 7300 0.9')
  await operate('claim_rewards', '0.4')
  await operate('withdraw', '7300')
  // The midnight after the unstake pays once more: 0.9 − 0.4 + 0.9 = 1.4. After 13 of 14 days the
  // 7300 are in neither wallet nor stake.
  await waitDays(13)
  expect(await holding('TRX')).toBe('700.4 0 0 1.4')

  await waitDays(1)
  expect(await holding('TRX')).toBe('8000.4 0 0 1.4')
  expect((await ask('operations/unstaking', { asset: 'TRX' })).result.operations).toEqual([
    { status: 'COMPLETED', amount: { asset: 'TRX', amount: '7300' } },
  ])
  // The seeded pending SOL has activated meanwhile and raised the ready part from 9 to 10.
  expect(await holding('SOL')).toMatch(/^3.123456789 10 10 /)
})
