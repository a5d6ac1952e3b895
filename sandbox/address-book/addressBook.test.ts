/** @jest-environment node */
import { type RunningServer, startServer } from '../machinery/startServer.ts'
import { testClient } from '../machinery/testClient.ts'

let server: RunningServer
beforeAll(async () => {
  server = await startServer()
})
afterAll(() => server.close())

/**
 * Raised by every call of ben, so that no two clients share a name. The tests count on the seeded
 * state, such as seven entries, whatever ran before them.
 */
let worlds = 0
const HOUR = 3600
const RIPPLE = 'r317ea4612bf871712b32b3631d3cd7e1a'

const ripple = (destination_tag: string | null) => ({
  currency: 'xrp',
  label: 'Office',
  gate: 'ripple',
  details: { wallet_address: RIPPLE, destination_tag },
})
const sepa = (account_number: string) => ({
  currency: 'eur',
  label: 'Giro',
  gate: 'sepa',
  details: { beneficiary_name: 'Ben Carter', account_number },
})

/**
 * Sets the authenticator mode through the control client before signing in, then returns helpers
 * that act as Ben.
 */
async function ben(tfa = 'disabled') {
  const client = testClient(server.url, `address-book-${++worlds}`)
  await client.control('PATCH', 'users/ben@example.com', { tfa })
  const { get, post } = await client.as('ben')
  return {
    client,
    get,
    post,
    // Takes seconds, hence the sums with HOUR below.
    advance: (seconds: number) => client.control('POST', 'clock', { advance: seconds }),
    // New entries go to the front of the book, so the first one is the latest.
    newest: async () => (await get('address-book'))[0],
    // Runs a whole change: request, code read from the mail, confirmation. The result is the
    // answer to the confirmation, an empty object when it went through.
    async change(mode: string, body?: object) {
      await post(`address-book/whitelisting/${mode}`, body)
      const email_token = await client.mailed(`whitelisting-${mode}`)
      return post(`address-book/whitelisting/${mode}/confirm`, { email_token })
    },
    // Returns the refusal code without its prefix, so withdrawal_whitelisting_address_not_added
    // becomes address_not_added, or accepted if there was no error.
    async withdraw(tag: string) {
      const { currency, gate, details } = ripple(tag)
      const wish = {
        type: 'withdrawal',
        method: 'crypto',
        amount: '20',
        check_fee: '0.25',
        exact_amount: false,
      }
      const { error } = await post('finance/payments', {
        ...wish,
        currency,
        gate,
        recipient_details: details,
      })
      return error?.code.replace('withdrawal_whitelisting_', '') ?? 'accepted'
    },
  }
}

test('an entry is refused for the first reason that applies', async () => {
  const { post } = await ben()
  // The cases follow the order of the checks: gate, recipient, country, duplicate. DE88 is the
  // valid DE89 number with its check digits changed, the TR number passes as an IBAN but its
  // country is not listed, and the lower-case NL number equals a seeded entry once it is in
  // capitals.
  const cases: [object, string][] = [
    [{ ...ripple(null), gate: 'bitcoin' }, 'invalid_gate'],
    [{ ...ripple(null), details: { wallet_address: '0x1' } }, 'field_validation_error'],
    [ripple('1a'), 'invalid_destination_tag'],
    [sepa('DE88370400440532013000'), 'field_validation_error'],
    [sepa('TR330006100519786457841326'), 'address_book_iban_not_in_whitelist'],
    [sepa('nl91abna0417164300'), 'address_exists'],
  ]
  for (const [wish, code] of cases) expect((await post('address-book/create', wish)).error.code).toBe(code)
})

test('with an authenticator an entry exists only after its code, and once', async () => {
  const { client, get, post, newest } = await ben('totp')
  const { tracking_id } = await post('address-book/create', ripple('9001'))
  // Still the seven seeded entries, since the draft waits outside the book for its code.
  expect(await get('address-book')).toHaveLength(7)

  const confirm = async () =>
    post('address-book/create/totp-auth', { token: await client.totp('ben'), tracking_id })
  expect(await confirm()).toEqual({})
  // Seeding used up the numbers 1 to 7 of this user's counter, so the first added entry gets 8.
  expect(await newest()).toMatchObject({ id: 'a100102-8', status: 'active', address_tag: '9001' })
  // The first confirmation removed the request, so the second finds none.
  expect((await confirm()).error.code).toBe('object_doesnt_exists')

  const anna = await client.as('anna')
  // The entry exists, but the search covers just Anna's own book.
  expect((await anna.post('address-book/a100102-8/delete')).error.code).toBe('object_doesnt_exists')
})

test('a bank account is verified after a while, unless it was rejected before', async () => {
  const { client, post, advance, get } = await ben()
  await post('address-book/create', sepa('DE89370400440532013000'))
  await post('address-book/create', sepa('AT611904300234573201'))
  // With no id given, the decision falls on the newest undecided entry, the AT account at index 0.
  // The DE account at index 1 stays in creation.
  await client.control('POST', 'decisions', { user: 'ben@example.com', subject: 'address', approve: false })
  expect((await get('address-book'))[1].status).toBe('creating')
  // Long enough for the wait of both accounts to end. That activates the one still in creation and
  // leaves the rejected one alone.
  await advance(31)
  expect((await get('address-book')).slice(0, 2)).toMatchObject([
    { status: 'rejected' },
    { status: 'active' },
  ])
})

test('whitelisting keeps withdrawals to entries that have waited, and stops them when it ends', async () => {
  const { post, advance, change, withdraw } = await ben()
  await change('enable', { period: 48 })
  expect(await withdraw('1')).toBe('address_not_added')
  await post('address-book/create', ripple('1'))
  // Entries added in the first four hours after enabling skip the waiting period.
  expect(await withdraw('1')).toBe('accepted')
  expect(await withdraw('2')).toBe('address_not_added')

  // The window ends exactly now: cancelling is refused, and the entry added next has to wait the
  // full 48 hours.
  await advance(4 * HOUR)
  expect((await post('address-book/whitelisting/enable/cancel')).error.code).toBe('bad_request')
  await post('address-book/create', ripple('2'))
  await advance(47 * HOUR)
  expect(await withdraw('2')).toBe('address_waiting_period')
  await advance(HOUR)
  expect(await withdraw('2')).toBe('accepted')

  await change('disable')
  // The entry is saved and active, yet the 72 hours after disabling stop withdrawals to it too.
  expect(await withdraw('1')).toBe('disable_period')
  await advance(72 * HOUR)
  expect(await withdraw('3')).toBe('accepted')
})

test('a cancelled change leaves all as it was before', async () => {
  const { get, post, advance, change } = await ben()
  // Compares the whole whitelisting state before and after, so the period and the window flags
  // must come back as well.
  const undone = async (mode: string, body?: object) => {
    const before = await get('address-book/whitelisting')
    expect(await change(mode, body)).toEqual({})
    await post(`address-book/whitelisting/${mode}/cancel`)
    expect(await get('address-book/whitelisting')).toEqual(before)
  }
  await undone('enable', { period: 24 })
  await change('enable', { period: 48 })
  // Five hours outlast the four-hour window, so the cancelled disabling must lead back to an
  // enabled state without a window.
  await advance(5 * HOUR)
  await undone('disable')
  await change('disable')
  // Not a way around the 72 hours.
  await undone('enable', { period: 168 })
})
