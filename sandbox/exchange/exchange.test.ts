/** @jest-environment node */
import { type RunningServer, startServer } from '../machinery/startServer.ts'
import { testClient } from '../machinery/testClient.ts'

/**
 * One server serves all tests here; what keeps them apart is that start opens a new world for each
 * call.
 */
let server: RunningServer
beforeAll(async () => {
  server = await startServer()
})
afterAll(() => server.close())

/**
 * Numbers the worlds, so price and clock changes made in one test do not reach the next.
 */
let worlds = 0
async function start(name = 'gina') {
  const client = testClient(server.url, `exchange-${++worlds}`)
  const user = await client.as(name)
  const ask = (path: string, body: object) =>
    user.post(`product/application/exchanger/v1/exchange/${path}`, body)
  return { client, ask }
}

/**
 * The form of request that fixes the paid side.
 */
const paying = (amount: string, asset = 'USDC', to_asset = 'ETH') => ({ from: { asset, amount }, to_asset })

test('estimates either side, to the last decimal', async () => {
  const { ask } = await start()
  expect((await ask('rate', { from_asset: 'usdc', to_asset: 'ETH' })).result).toEqual({
    average_price: { amount: '0.0003' },
  })
  // "800." with its trailing point is read as 800. At 0.0003 that buys 0.24; half a percent,
  // 0.0012, goes off as the fee, and 0.2388 / 800 is the average price.
  expect((await ask('estimate', paying('800.'))).result).toMatchObject({
    from: { asset: 'USDC', amount: '800' },
    to: { asset: 'ETH', amount: '0.2388' },
    fee: { asset: 'ETH', amount: '0.0012' },
    market_price: { amount: '0.0003' },
    average_price: { amount: '0.0002985' },
  })
  // Fixes the received side: 0.25 / 0.995 / 0.0003 is 837.5209…, rounded up to two decimals.
  expect(
    (await ask('estimate', { from_asset: 'USDC', to: { asset: 'ETH', amount: '0.25' } })).result,
  ).toMatchObject({
    from: { amount: '837.53' },
    fee: { amount: '0.00125628' },
    average_price: { amount: '0.0002984967702' },
  })
  // 3 / 0.0003 is 10000, less half a percent.
  expect((await ask('estimate', paying('3', 'ETH', 'USDT'))).result.to.amount).toBe('9950')
})

test.each([
  [paying('100', 'ETH', 'ETH'), { code: 'cannot_exchange_error' }],
  [paying('100', 'EUR', 'GBP'), { code: 'cannot_exchange_error', params: { base: 'EUR', quote: 'GBP' } }],
  [paying('100', 'USDT', 'USDC'), { code: 'cannot_exchange_error' }],
  [paying('100', 'EUR', 'SOL'), { code: 'exchange_disabled', params: { currency: 'SOL' } }],
  [paying('1', 'EUR', 'DOT'), { code: 'no_rate_error', params: { base: 'EUR', quote: 'DOT' } }],
  [paying('5.55'), { code: 'AMOUNT_BELOW_ALLOWED_MINIMUM' }],
  [paying('2', 'BTC'), { code: 'exchange_max', params: { exchange_max: '1.66666666', currency: 'BTC' } }],
  [{ from: { asset: 'BTC', amount: '1' } }, { code: 'field_validation_error', field: 'to_asset' }],
])('refuses to estimate %j', async (wish, error) => {
  const { client, ask } = await start()
  // The patch is applied for every row, so SOL is disabled and DOT has no price in all of them;
  // the rows without these assets are not affected.
  await client.control('PATCH', 'world', {
    exchange: { disabled: ['SOL'] },
    assets: { DOT: { price: null } },
  })
  expect((await ask('estimate', wish)).error).toMatchObject(error)
})

test('executes an estimate once, as it was made, while it holds', async () => {
  const { client, ask } = await start()
  // Turns an estimate into the request that executes it; the received side changes its name on the
  // way.
  const order = async (amount: string) => {
    const { operation_id, from, to } = (await ask('estimate', paying(amount))).result
    return { operation_id, from, to_estimated: to }
  }
  const refusal = async (request: object) => (await ask('execute', request)).error?.code

  // Both estimates are made before the price changes, so executing the first shows that its old
  // price still counts.
  const [first, late] = [await order('800'), await order('100')]
  await client.control('PATCH', 'world', { assets: { ETH: { price: '4000' } } })
  expect(await refusal({ ...first, to_estimated: { asset: 'ETH', amount: '1' } })).toBe(
    'exchange_rate_changed_error',
  )
  expect(await ask('execute', first)).toEqual({ result: {} })
  // The repetition gets the same answer but must move nothing; the balances below would show a
  // second 800 taken.
  expect(await ask('execute', first)).toEqual({ result: {} })
  // 1700 USDC are left after the first order, so this asks for one cent too much.
  expect(await refusal(await order('1700.01'))).toBe('insufficient_funds_error')
  await client.control('POST', 'clock', { advance: 121 })
  expect(await refusal(late)).toBe('exchange_rate_changed_error')

  // ETH holds 0.2388 from a single execution; a second one would have made it 1.6776.
  expect((await client.control('GET', 'users/gina@example.com')).balances).toMatchObject({
    USDC: '1700',
    ETH: '1.4388',
  })
  expect((await ask('history', {})).result).toMatchObject({
    list: [{ operation_id: first.operation_id, from: first.from, to: first.to_estimated }],
    count: 1,
  })
})
