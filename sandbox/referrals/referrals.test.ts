/** @jest-environment node */
import { type RunningServer, startServer } from '../machinery/startServer.ts'
import { testClient } from '../machinery/testClient.ts'

let server: RunningServer
beforeAll(async () => {
  server = await startServer()
})
afterAll(() => server.close())

/**
 * The tests share one server, so each client gets a name of its own: referrals-1, referrals-2 and
 * so on. Two tests register otto, and neither expects to see the other's invitations.
 */
let worlds = 0
const newClient = () => testClient(server.url, `referrals-${++worlds}`)
type Client = ReturnType<typeof newClient>

const BASE = 'product/application/referrals/v1'
const DAY = 86_400

/**
 * With a limit of 30, the 31 seeded friends of iris fill one page and leave a single entry for
 * offset 30.
 */
async function history(client: Client, owner: string, offset = 0) {
  const user = await client.as(owner)
  return (await user.post(`${BASE}/referral-history/get`, { limit: 30, offset })).result
}

/**
 * The address is fixed and just the code varies, so a second call repeats the registration of the
 * same address.
 */
const register = (client: Client, referral_code: string) =>
  client.send('POST', '/api/account/register', {
    email: 'otto@example.com',
    password: 'Blue-river-42',
    subscribe: false,
    language: 'en',
    captcha_token: null,
    referral_code,
  })

test('iris has her program and two pages of friends, the newest first', async () => {
  const client = newClient()
  const iris = await client.as('iris')
  expect((await iris.post(`${BASE}/referral-program/get`, {})).result).toEqual({
    link: { code: 'IRIS109' },
    reward: { to_referrer: { asset: 'USDT', amount: '20' } },
  })
  // Seeded friends are a day apart, so number 31 is the latest and comes first.
  expect((await history(client, 'iris')).invoices[0].referee.email).toBe('friend31@example.com')
  // Offset 30 leaves the oldest friend, while count still gives the whole 31.
  expect(await history(client, 'iris', 30)).toEqual({
    count: 31,
    invoices: [
      {
        link: { code: 'IRIS109' },
        updated_at: '2026-08-05T10:15:00Z',
        referee: { email: 'friend01@example.com' },
        status: { type: 'COMPLETED', message: 'Reward Received' },
      },
    ],
  })
})

test('only the last registration of an address counts, and only the first sign-in with Google', async () => {
  const client = newClient()
  await register(client, 'EMIL105')
  // The second code takes otto away from emil, which is why otto is missing from the list expected
  // below.
  await register(client, 'NOBODY1')
  // Paula signs in twice but is listed once. Fred is already among ben's seeded invitations, so
  // emil's code gains nothing from him.
  for (const name of ['paula', 'paula', 'fred']) {
    const body = { id_token: `google-${name}`, remember_me: true, referral_code: 'EMIL105' }
    await client.send('POST', '/api/account/login/google', body)
  }
  expect((await history(client, 'emil')).invoices).toMatchObject([
    { referee: { email: 'paula@example.com' } },
  ])
})

test('the third step pays the reward, once, thirty days after the first investment', async () => {
  const client = newClient()
  const status = async () => (await history(client, 'emil')).invoices[0].status.message
  const deposit = async (amount: string) => {
    // A payment is created first and counts towards the steps after it is set to completed.
    const payment = await client.control('POST', 'payments', {
      user: 'otto@example.com',
      currency: 'EUR',
      amount,
    })
    await client.control('PATCH', `payments/${payment.public_id}`, { status: 'completed' })
  }

  await register(client, 'EMIL105')
  expect(await status()).toBe('0/3 Steps Completed')
  await client.control('PATCH', 'users/otto@example.com', { verification: 'verified' })
  await deposit('224.99')
  expect(await status()).toBe('1/3 Steps Completed')
  // The deposits are added up: 224.99 leaves the second step open, and another 0.01 makes 225 and
  // closes it.
  await deposit('0.01')
  expect(await status()).toBe('2/3 Steps Completed')

  const { transactions } = await client.control('GET', 'users/otto@example.com')
  const exchange = {
    type: 'debit',
    created_at: '2026-09-05T14:30:00Z',
    details: { short: 'Exchange', long: '' },
  }
  // The exchange borrows the remaining fields of an existing transaction, and the present entries
  // are sent along with it.
  await client.control('PATCH', 'users/otto@example.com', {
    transactions: [...transactions, { ...transactions[0], ...exchange }],
  })
  await client.control('POST', 'clock', { advance: 29 * DAY })
  expect(await status()).toBe('2/3 Steps Completed')
  // After 38 days in all, the reward is dated exactly thirty days after the exchange, not at the
  // time the clock stopped. The one-entry list also proves that it was paid once.
  await client.control('POST', 'clock', { advance: 9 * DAY })
  expect(await status()).toBe('Reward Received')
  expect(await client.control('GET', 'users/emil@example.com')).toMatchObject({
    balances: { USDT: '20' },
    transactions: [{ amount: '20', created_at: '2026-10-05T14:30:00Z', details: { short: 'Reward' } }],
  })
})
