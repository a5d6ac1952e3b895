/** @jest-environment node */
import { type RunningServer, startServer } from '../machinery/startServer.ts'
import { testClient } from '../machinery/testClient.ts'

let server: RunningServer
beforeAll(async () => {
  server = await startServer()
})
afterAll(() => server.close())

const PRODUCT = 'product/application'

test.each([
  ['anna', '22605', '0', '0'],
  ['ben', '48510', '0', '0'],
  ['cara', '0', '0', '0'],
  ['fred', '740', '0', '0'],
  ['gina', '17668.75', '2580', '0'],
  ['hugo', '117154.52', '0', '49500'],
  ['iris', '720', '0', '0'],
])('%s has what the history says', async (name, wallet, earn, collateral) => {
  const client = testClient(server.url, 'totals')
  const user = await client.as(name)
  const { result } = await user.post(`${PRODUCT}/stats/v1/home/total-balance`, {})
  expect(result).toMatchObject({ wallet, earn, collateral })
  // The two endpoints add up the wallet in different ways, one from the user's balances, the other
  // from all wallet assets, so this keeps them in agreement.
  const summary = await user.post(`${PRODUCT}/wallets/v1/wallet/summary`, { period: '24H' })
  expect(summary.result.total.amount_eq).toBe(wallet)
})

test('the summary names every asset, by value, with exact changes', async () => {
  const client = testClient(server.url, 'summary')
  const anna = await client.as('anna')
  const summary = async () =>
    (await anna.post(`${PRODUCT}/wallets/v1/wallet/summary`, { period: '24H' })).result
  const { total, by_asset } = await summary()
  // Yesterday's total was 22605 − 233.75 = 22371.25, and 233.75 is 1.04 percent of that.
  expect(total).toEqual({
    eq_asset: 'EUR',
    amount_eq: '22605',
    amount_change_eq: '233.75',
    amount_change_percent_eq: '1.04',
  })
  // Assets that are not held are named as well; worth 0, they come last, in the order of the
  // terms.
  expect(by_asset.map(({ asset }: { asset: string }) => asset).join(' ')).toBe(
    'BTC ETH USDT EUR XRP USDC GBP XLM SOL TRX ADA LTC LINK DOT MATIC',
  )
  // Two ETH at 3000 EUR that fell by 1 percent: 6000 − 6000 / 0.99 = −60.61.
  expect(by_asset[1]).toMatchObject({ amount: '2', amount_change_eq: '-60.61', balance_is_small: false })

  await anna.post('account/change-default-currency', { default_currency: 'btc' })
  // The same 22605 EUR, at 60000 EUR for one BTC.
  expect((await summary()).total).toMatchObject({ eq_asset: 'BTC', amount_eq: '0.37675' })

  // Ten XRP are held, so taking away the price turns the whole total into an error, while the list
  // still shows the amount.
  await client.control('PATCH', 'world', { assets: { XRP: { price: null } } })
  const unpriced = await summary()
  expect(unpriced.total.code).toBe('no_rate_error')
  expect(unpriced.by_asset.find(({ asset }: { asset: string }) => asset === 'XRP')).toMatchObject({
    amount: '10',
    amount_eq: null,
  })
})

test('prices divide last, quotes end at the present price', async () => {
  const client = testClient(server.url, 'prices')
  const anna = await client.as('anna')
  const items = [
    { from_asset: 'eth', to_asset: 'usdt' },
    { from_asset: 'EUR', to_asset: 'USDT' },
  ]
  const { result } = await anna.post(`${PRODUCT}/assets/v1/assets/prices`, { items })
  // Each price is a ratio of two euro prices, 3000 / 0.9 and 1 / 0.9, given with ten significant
  // digits. The first item also shows that codes may be written in lower case.
  expect(result.items.map(({ price }: { price: string }) => price)).toEqual(['3333.333333', '1.111111111'])

  const ask = async (asset: string) =>
    anna.post(`${PRODUCT}/assets/v1/assets/quotes`, { asset, interval: '1M' })
  const { quotes, current_percent_change } = (await ask('BTC')).result
  // The first quote takes the change back out of the present price: 60000 / 1.06 = 56603.77358.
  expect([quotes.length, quotes[0].price, quotes.at(-1).price, current_percent_change]).toEqual([
    30,
    '56603.77358',
    '60000',
    '6',
  ])
  expect(quotes[0].at.slice(0, 10)).toBe('2026-08-07')
  // Without a price there is no quote at all: the request is refused, and the params name the
  // pair.
  await client.control('PATCH', 'world', { assets: { DOT: { price: null } } })
  expect((await ask('DOT')).error).toMatchObject({
    code: 'no_rate_error',
    params: { base: 'DOT', quote: 'EUR' },
  })
})

test('a search looks into code, ticker and name', async () => {
  const anna = await testClient(server.url, 'search').as('anna')
  // Neither code contains "pol", so both must be found by ticker or name.
  const body = { scopes: ['wallet'], limit: 500, search: 'pol' }
  const { list, count } = (await anna.post(`${PRODUCT}/assets/v2/assets/info/list`, body)).result
  expect([count, ...list.map(({ asset }: { asset: string }) => asset)]).toEqual([2, 'DOT', 'MATIC'])
})

test('a report holds what was completed in its days', async () => {
  const client = testClient(server.url, 'report')
  const path = (format: string) => `/api/${PRODUCT}/stats/v1/wallet/report/${format}`
  // Sent with the session id as a header of its own, because the test needs the answer's headers
  // and its raw text.
  const report = async (user: string, body: object, format = 'koinly') =>
    client.send('POST', path(format), body, { 'x-vl-sid': (await client.as(user)).id })

  // The first and the last day are the same, which shows that both ends are included.
  const answer = await report('fred', { date_from: '2026-04-02', date_to: '2026-04-02' })
  expect(answer.headers['content-disposition']).toBe(
    'attachment; filename="koinly_2026-04-02_2026-04-02.csv"',
  )
  expect(answer.body).toBe(
    'Date,Type,Amount,Currency,Fee,Fee Currency,Description,ID\n' +
      '2026-04-02T09:00:00Z,Deposit,0.01,BTC,,,Deposit to your wallet,p100106-2\n',
  )
  const all = (await report('hugo', {})).body
  // The fragment is the amount, currency, fee and fee currency of one row.
  expect(all).toContain('-9734.49,EUR,1,EUR')
  // Neither a refund nor the debit of 100 EUR may show up.
  expect(all).not.toMatch(/Refund|-100,EUR/)
  // Well formed but not a day of the calendar, so a pattern alone would let it through.
  expect((await report('fred', { date_from: '2026-02-30', date_to: '2026-03-01' })).body.error.code).toBe(
    'invalid_date_format',
  )
  // An unknown format is answered as something that does not exist, not as bad input.
  expect((await report('fred', {}, 'paper')).status).toBe(404)
})
