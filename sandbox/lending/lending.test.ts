/** @jest-environment node */
import { type RunningServer, startServer } from '../machinery/startServer.ts'
import { testClient } from '../machinery/testClient.ts'

/**
 * One server carries all the tests; they stay apart because enter gives each of them its own
 * world.
 */
let server: RunningServer
beforeAll(async () => {
  server = await startServer()
})
afterAll(() => server.close())

let worlds = 0
/**
 * Signs a user in to a fresh world, lending-1, lending-2 and so on, so that money moved in one
 * test can't change the figures of another.
 */
async function enter(name: string) {
  const { as, control } = testClient(server.url, `lending-${++worlds}`)
  const user = await as(name)
  return {
    control,
    balances: async () => (await control('GET', `users/${name}@example.com`)).balances,
    async ask(path: string, body: object = {}) {
      const answer = await user.post(`product/application/lending/v1/lending/secured-financing/${path}`, body)
      // A refusal comes back as its bare code, so a test can compare it directly with a string.
      return answer.result ?? answer.error.code
    },
  }
}

const FIRST = '7f3c1a52-9b0e-4d6a-8c21-5e2f6d7a9b10'
const AT_RISK = 'b5e8f013-4a27-4c9d-9e61-0d7c2a8b6f34'
/**
 * The seeded line stands at version 3, and a change has to name the version it builds on.
 */
const line = (version = 3) => ({ secured_financing_id: FIRST, secured_financing_version: version })
const eur = (amount: string) => ({ asset: 'EUR', amount })
const btc = (amount: string) => ({ asset: 'BTC', amount })
const wallet = { type: 'WALLET', asset: 'EUR' }
const sale = { type: 'COLLATERAL', asset: 'BTC' }

test('the first line of hugo, its figures and its history', async () => {
  const { ask } = await enter('hugo')
  // 9000 EUR are owed on 0.5 BTC worth 30000 EUR. That gives an LTV of 30, a limit of 65 percent
  // or 19500, and 10500 left to draw. One day at 6 percent adds 1.47, and 9000 / 0.8 = 11250 is
  // the collateral value at which the line is sold off.
  expect((await ask('one', { id: FIRST })).secured_financing).toMatchObject({
    ltv: '30',
    apr_percent: '6',
    available_to_use: eur('10500'),
    total_repayment: eur('9001.47'),
    liquidation_threshold_value: eur('11250'),
  })
  // 45 is 6 seeded operations plus 39 nights of interest. op49 doesn't show between the two
  // because it belongs to the other running line.
  expect(await ask('operations/list', { secured_financing_id: FIRST, limit: 2 })).toMatchObject({
    count: 45,
    list: [{ id: 'op50-100108' }, { id: 'op48-100108', amount: eur('1.57'), ltv_percent: '31.86' }],
  })
  expect((await ask('list', { limit: 30, offset: 0 })).list).toMatchObject([
    { status: 'PENDING' },
    { at_liquidation_risk: true, used: eur('11100') },
    { id: FIRST },
  ])
  expect((await ask('overview')).borrowing_power).toEqual(eur('66148.14'))
})

// The strings hold LTV, rate, limit and what is left to draw after the change. Repaying 3000 from
// the wallet leaves 9001.47 - 3000 = 6001.47, an LTV of 20.0049: it prints as 20 but already falls
// in the 6 percent tier. Selling BTC for the same 3000 costs 0.5 percent more, 3015 EUR, so
// collateral worth 26985 remains and the limit drops to 17540.25.
test.each([
  ['use', { amount: eur('2000') }, '36.66 6 19500 8500'],
  ['use', { amount: { asset: 'EUR', percent: 100 } }, '65 10 19500 0'],
  ['repayment/partial', { source: wallet, amount: eur('3000') }, '20 6 19500 13498.53'],
  ['repayment/partial', { source: sale, amount: eur('3000') }, '22.24 6 17540.25 11538.78'],
  ['repayment/full', { source: sale }, '0 0 13619.78 13619.78'],
  ['collateral/add', { collateral: { asset: 'eth', amount: '1' } }, '27.27 6 21300 12300'],
  ['collateral/withdraw', { collateral: btc('0.05') }, '33.33 6 17550 8550'],
])('what if: %s %j', async (path, body, figures) => {
  const { ask } = await enter('hugo')
  const { ltv_percent, apr_percent, borrowing_power, available_to_use } = (
    await ask(`${path}/impact`, { ...line(), ...body })
  ).impact
  expect(
    [ltv_percent.after, apr_percent.after, borrowing_power.after.amount, available_to_use.after.amount].join(
      ' ',
    ),
  ).toBe(figures)
})

// Two amounts sit just past the limit: 10500 could be drawn, and taking out 0.26923077 BTC leaves
// 0.23076923, whose 65 percent falls a fraction of a cent short of the 9000 owed.
test.each([
  ['use', { amount: eur('10500.01') }, 'collateral_withdrawal_exceed_max_ltv_error'],
  ['use', { ...line(2), amount: eur('1') }, 'SECURED_FINANCING_VERSION_MISMATCH'],
  ['collateral/withdraw', { collateral: btc('0.26923077') }, 'collateral_withdrawal_exceed_max_ltv_error'],
  ['collateral/add', { collateral: btc('2') }, 'insufficient_funds_error'],
  ['repayment/partial', { source: { ...wallet, amount: eur('') }, amount: eur('9000') }, 'bad_request'],
  ['close', {}, 'SECURED_FINANCING_NOT_REPAID'],
])('refused: %s %j', async (path, body, code) => {
  const { ask } = await enter('hugo')
  // body comes last, so a case can replace the version that line() supplies.
  expect(await ask(path, { operation_id: 'a', ...line(), ...body })).toBe(code)
})

test('a change that is sent again moves nothing, and the next one needs the next version', async () => {
  const { ask, balances } = await enter('hugo')
  const draw = { operation_id: 'a', ...line(), amount: eur('100') }
  // The second request still names version 3, although the first has moved the line to 4. It gets
  // the same answer because the operation id is the same, and the 100 EUR arrive once.
  expect([await ask('use', draw), await ask('use', draw)]).toEqual([{}, {}])
  await ask('repayment/full', { operation_id: 'b', ...line(4), source: { ...sale, amount: { asset: '' } } })
  expect(await ask('close', { operation_id: 'c', ...line(5) })).toEqual({})
  expect(await balances()).toMatchObject({ EUR: '12100', BTC: '1.58211793' })
})

test('a large line waits for a decision, and its collateral comes back when it is rejected', async () => {
  const { ask, control, balances } = await enter('hugo')
  // At 60000 and 3000 EUR with 65 and 60 percent, this gives a limit of 39000 + 18000 = 57000 EUR,
  // above the 50000 that open without a decision.
  const collateral = { wallet: [btc('1'), { asset: 'ETH', amount: '10' }] }
  const { operation_id, borrowing_power } = await ask('preview', { borrow_asset: 'EUR', collateral })
  const { idempotency_key, secured_financing_id } = await ask('initiate', {
    operation_id,
    borrowing_power: borrowing_power.value,
    collateral,
  })
  const confirmation = { operation_id, idempotency_key, secured_financing_id }
  // The refused attempt must leave the operation id usable, as the next confirmation carries the
  // same one.
  expect(await ask('confirm', { ...confirmation, idempotency_key: 'other' })).toBe('object_doesnt_exists')
  expect(await ask('confirm', confirmation)).toEqual({ active: false })
  expect((await balances()).ETH).toBe('0')

  // No id is sent, so the decision falls on the newest waiting line and not on the seeded USDT
  // one.
  await control('POST', 'decisions', { user: 'hugo@example.com', subject: 'credit-line', approve: false })
  expect((await ask('one', { id: secured_financing_id })).secured_financing.status).toBe('REJECTED')
  expect((await balances()).ETH).toBe('10')
})

test('interest joins the debt at midnight, and a fallen price liquidates', async () => {
  const { ask, control } = await enter('hugo')
  // One day in seconds, which crosses exactly one midnight. Interest raises the debt but leaves
  // the version alone.
  await control('POST', 'clock', { advance: 86_400 })
  expect((await ask('one', { id: FIRST })).secured_financing).toMatchObject({
    version: 3,
    used: eur('9001.47'),
  })

  // 5 ETH are now worth 13500 EUR against a debt of about 11103 EUR, an LTV of 82 and so past the
  // threshold of 80.
  await control('PATCH', 'world', { assets: { ETH: { price: '2700' } } })
  expect((await ask('one', { id: AT_RISK })).secured_financing).toMatchObject({
    status: 'LIQUIDATED',
    collateral: [],
    used: eur('0'),
  })
})
