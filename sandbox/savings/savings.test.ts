/** @jest-environment node */
import { type RunningServer, startServer } from '../machinery/startServer.ts'
import { testClient } from '../machinery/testClient.ts'

let server: RunningServer
beforeAll(async () => {
  server = await startServer()
})
afterAll(() => server.close())

/**
 * The id of gina's running account in the seed.
 */
const ACTIVE = '5f0c2a9e-7b1d-4e6a-9c33-0a1b2c3d4e5f'
/**
 * Lower case, though the tariffs say 'USDT'; the requests still have to pass the currency check.
 */
const usdt = (amount: string) => ({ asset: 'usdt', amount })

/**
 * The world's name keeps the tests apart on the shared server. By default the user is gina, who
 * has savings from the seed.
 */
async function enter(world: string, name = 'gina') {
  const client = testClient(server.url, world)
  const user = await client.as(name)
  return {
    ask: (path: string, body: object = {}) => user.post(`product/application/savings/v1/${path}`, body),
    wallet: async () => (await client.control('GET', `users/${name}@example.com`)).balances.USDT,
    control: client.control,
  }
}

test('the seed adds up, and a night adds interest to it', async () => {
  const { ask, control } = await enter('seed')
  const history = async (tariff_id: string) =>
    (await ask('transactions/flex/list', { tariff_id, offset: 0, limit: 2 })).result
  // 31 entries are 2 deposits, 28 nights of interest and 1 withdrawal.
  expect(await history('flex-usdt')).toMatchObject({
    count: 31,
    transactions: [{ type: 'WITHDRAWAL' }, { time: '2026-09-05T00:00:00Z', amount: { amount: '0.06' } }],
  })
  expect((await history('flex-eur')).count).toBe(36)
  // 3.4 EUR and 1.5 USDT, the latter worth 1.35 EUR.
  expect((await ask('accounts/flex/list')).result.total_interest_eq).toEqual({ asset: 'EUR', amount: '4.75' })
  // The total is the 35 USDT of the active account in EUR; the 4.5 of the matured one is left out.
  expect((await ask('accounts/fixed/list')).result).toMatchObject({
    accounts: [{ id: ACTIVE }, { status: 'MATURED' }],
    total_interest_eq: { amount: '31.5' },
  })

  await control('POST', 'clock', { advance: 86_400 })
  const { position } = (await ask('accounts/flex/get', { tariff_id: 'flex-usdt', period: 'ALL' })).result
    .account
  // One night on a balance of 200 adds 0.02 to both figures.
  expect([position.balance.value.amount, position.interest.value.amount]).toEqual(['200.02', '1.52'])
  // The EUR account is empty, so the night leaves no entry.
  expect((await history('flex-eur')).count).toBe(36)
})

// Several amounts lie just past a limit: the wallet holds 1500.25 and the flexible account 200.
// Withdrawing 195 fails because of the 5 that would remain, and a fixed tariff's id is unknown to
// the flexible accounts.
test.each([
  ['flex/deposit', 'flex-btc', '50', 'bad_request'],
  ['flex/deposit', 'flex-usdt', '9.99', 'too_small_amount'],
  ['flex/deposit', 'flex-usdt', '1500.26', 'insufficient_funds_error'],
  ['flex/deposit', 'fix-usdt-m1', '50', 'object_doesnt_exists'],
  ['flex/withdraw', 'flex-usdt', '200.01', 'no_enough_funds'],
  ['flex/withdraw', 'flex-usdt', '195', 'too_small_amount'],
  ['fixed/deposit/preview', 'fix-usdt-m1', '1000.01', 'exchange_limit_error'],
  ['fixed/deposit/preview', 'ind-usdt-m3', '499', 'too_small_amount'],
])('%s under %s refuses %s USDT with %s', async (path, tariff_id, amount, code) => {
  // The rows share one world, which works because a refused request changes nothing.
  const { ask } = await enter('refusals')
  expect((await ask(`accounts/${path}`, { tariff_id, amount: usdt(amount) })).error.code).toBe(code)
})

test('a fixed deposit is made once, as previewed, and comes back with its interest', async () => {
  const { ask, wallet, control } = await enter('fixed', 'anna')
  // From 31 January a month's term has to end on the last day of February.
  await control('POST', 'clock', { now: '2027-01-31T10:00:00Z' })
  const terms = { tariff_id: 'fix-usdt-m1', amount: usdt('400') }
  // What remains in preview is the rate, the period and the operation id, which the deposit sends
  // back.
  const { maturity_date, ...preview } = (await ask('accounts/fixed/deposit/preview', terms)).result
  expect(maturity_date).toBe('2027-02-28')

  const deposit = (change = {}) =>
    ask('accounts/fixed/deposit', { ...terms, ...preview, auto_renew: false, ...change })
  // A changed amount doesn't match the preview, yet the preview stays usable for the next request.
  expect((await deposit({ amount: usdt('401') })).error.code).toBe('object_doesnt_exists')
  // Both calls succeed under one operation id, but the wallet falls by 400 once, from 1500 to
  // 1100.
  expect([await deposit(), await deposit()]).toEqual([{ result: {} }, { result: {} }])
  expect(await wallet()).toBe('1100')

  await control('POST', 'clock', { now: '2027-03-01T00:00:00Z' })
  // 1100 plus the principal of 400 and 1.83 interest.
  expect(await wallet()).toBe('1501.83')
  const [{ id, status }] = (await ask('accounts/fixed/list')).result.accounts
  expect(status).toBe('MATURED')
  const toggled = await ask('accounts/fixed/toggle-auto-renew', { account_id: id, auto_renew: true })
  expect(toggled.error.code).toBe('schedule_status_error')
})

test('a renewal pays the interest and takes the rate of its day', async () => {
  const { ask, wallet, control } = await enter('renewal')
  const { fixed } = (await control('GET', 'world')).savings
  // Changes the offered rate while gina's account is still running at 7.
  await control('PATCH', 'world', { savings: { fixed: fixed.map((one: object) => ({ ...one, apr: '5' })) } })
  await control('POST', 'clock', { now: '2027-03-06T00:00:00Z' })
  // The finished term pays 35, its interest at the old rate; the principal stays invested.
  expect(await wallet()).toBe('1535.25')
  // The new term runs from the moment of maturity, not from where the clock stopped, and earns
  // 1000 * 5 * 6 / 1200 = 25.
  expect((await ask('accounts/fixed/get', { account_id: ACTIVE })).result.account).toMatchObject({
    status: 'ACTIVE',
    apr: '5',
    matures_at: '2027-09-05T12:00:00Z',
    interest: { value: { amount: '25' } },
  })
})
