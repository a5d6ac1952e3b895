/** @jest-environment node */
import { type RunningServer, startServer } from '../machinery/startServer.ts'
import { testClient } from '../machinery/testClient.ts'

/**
 * One server is shared by all tests here, so state must be kept apart by world name, not by
 * restarting.
 */
let server: RunningServer
beforeAll(async () => {
  server = await startServer()
})
afterAll(() => server.close())

/**
 * Counts up so that each client gets a world name of its own: finance-1, finance-2 and so on. A
 * payment or clock change in one test then does not reach the next.
 */
let worlds = 0
const newClient = () => testClient(server.url, `finance-${++worlds}`)

const OUTSIDE = 'bc1q686d1f62588fcd269381285ded66541d7cfd1b'
/**
 * The change is spread last and only one level deep: it replaces whole members. A change with gate
 * undefined overwrites 'bitcoin', and new recipient_details drop payment_id unless they bring
 * their own.
 */
const wish = (change: object = {}) => ({
  type: 'withdrawal',
  method: 'crypto',
  currency: 'btc',
  gate: 'bitcoin',
  amount: '0.0205',
  check_fee: '0.0005',
  exact_amount: true,
  recipient_details: { wallet_address: OUTSIDE, payment_id: null },
  ...change,
})
const to = (details: object) => ({ recipient_details: details })

test('a withdrawal is refused for the first reason that applies', async () => {
  const client = newClient()
  const anna = await client.as('anna')
  const xrp = { currency: 'xrp', gate: 'ripple', amount: '20' }
  const euros = { currency: 'eur', gate: 'sepa', method: 'sepa', amount: '30' }
  const address = 'r1d16abbcec51c818624f97e7437fa2c1b'
  // The order of the checks shows where one wish breaks two rules. An amount of 1 is above both
  // the balance of 0.25 and the limit that already stops 0.2, yet the answer is about funds.
  // 'constructor' is a name that plain objects inherit, so a lookup by bare key would find
  // something there. The two NL account numbers differ in one check digit, and only NL91 gets as
  // far as the amount check.
  const cases: [object, string][] = [
    [{ amount: 5 }, 'field_validation_error'],
    [{ amount: '-1' }, 'positive_decimal'],
    [{ amount: '1e3' }, 'positive_decimal'],
    [{ currency: 'doge' }, 'unknown_currency'],
    [{ currency: 'snt', gate: undefined }, 'withdrawal_disabled'],
    [{ currency: 'usdt', gate: 'solana' }, 'withdrawal_disabled'],
    [{ method: 'sepa' }, 'invalid_withdrawal_method'],
    [{ gate: 'tron' }, 'invalid_gate'],
    [{ gate: 'constructor' }, 'invalid_gate'],
    [to({ wallet_address: 'bc1qshort' }), 'field_validation_error'],
    [{ ...xrp, ...to({ wallet_address: address, destination_tag: 'x' }) }, 'invalid_destination_tag'],
    [to({ wallet_address: 'bc1q4ee4411bd36a479bb8d2b1a51614896e61f12f' }), 'withdrawal_to_own_deposit_error'],
    [{ ...euros, ...to({ account_number: 'NL92ABNA0417164300' }) }, 'field_validation_error'],
    [{ ...euros, amount: '19.99', ...to({ account_number: 'NL91ABNA0417164300' }) }, 'too_small_amount'],
    [{ amount: '0.0009999' }, 'too_small_amount'],
    [{ amount: '1' }, 'insufficient_funds_error'],
    [{ amount: '0.2' }, 'withdrawal_limit_exceeded'],
  ]
  // The change stands on both sides of the comparison so that a failure prints which case broke.
  for (const [change, expected] of cases)
    expect([change, (await anna.post('finance/payments', wish(change))).error?.code]).toEqual([
      change,
      expected,
    ])

  // The params are worked out from the balance: 1 wanted, 0.25 there, so 0.75 more is needed.
  expect((await anna.post('finance/payments', wish({ amount: '1' }))).error).toEqual({
    code: 'insufficient_funds_error',
    message: 'Insufficient funds.',
    field: 'amount',
    params: { got: '0.25', c: 'BTC', more: '0.75' },
  })
  // The same wish with its default amount is now stopped by the hold, whose end comes back as
  // readable text in UTC.
  await client.control('PATCH', 'users/100101', { withdrawals: { hold_until: '2026-09-08T14:30:00Z' } })
  expect((await anna.post('finance/payments', wish())).error.params.expired_at).toBe(
    '8 September 2026, 14:30 UTC',
  )
  // The hold is still in place here, so this also shows that verification is asked for before it.
  await client.control('PATCH', 'users/100101', { verification: 'pending' })
  expect((await anna.post('finance/payments', wish())).error.code).toBe('verification_required')
})

test('money leaves with the last confirmation and comes back when the withdrawal fails', async () => {
  const client = newClient()
  const ben = await client.as('ben')
  const balance = () => ben.get('finance/next/balances/btc')
  const result = await ben.post('finance/payments', wish())
  expect(result).toEqual({
    payment_id: 'p100102-11',
    payment_confirmed: false,
    tfa_require: true,
    email_confirmation_required: true,
  })
  // Both confirmations go to the same payment id and differ only in the last part of the path.
  const step = (name: string, body: object) => ben.post(`finance/payments/p100102-11/${name}`, body)
  // The mail can't be confirmed before the authenticator.
  expect((await step('email-auth', { email_token: '000000' })).error.code).toBe(
    'create_withdrawal_request_process_expired',
  )
  expect(await step('totp-auth', { token: await client.totp('ben') })).toEqual({
    payment_confirmed: false,
    email_confirmation_required: true,
  })
  // One step is still open after the authenticator, so the balance has not moved.
  expect(await balance()).toBe('0.52')
  const email_token = await client.mailed('withdrawal', 'ben@example.com')
  expect(await step('email-auth', { email_token })).toEqual({})
  // The first use finished the request, so the same mailed code finds nothing left to confirm.
  expect((await step('email-auth', { email_token })).error.code).toBe(
    'create_withdrawal_request_process_expired',
  )
  // 0.52 less 0.0205 is 0.4995. The fee of 0.0005 is inside the amount and is not taken on top.
  expect(await balance()).toBe('0.4995')
  // The limit is counted in another unit than the balance: 0.0205 BTC shows up as 1230.
  expect((await ben.get('finance/payments/user-withdrawal-limit/btc')).used_amount).toBe('1230')
  expect((await ben.get('finance/payments/pending')).records[0]).toMatchObject({
    public_id: 'p100102-11',
    status: 'pending',
    fee: '0.0005',
  })

  // Failing gives back the full 0.0205, fee included.
  await client.control('PATCH', 'payments/p100102-11', { status: 'failed' })
  expect(await balance()).toBe('0.52')
  const { records } = await ben
    .post('product/application/wallets/v1/wallet/transactions', {
      offset: 0,
      limit: 2,
      currency: 'btc',
    })
    .then(({ result }) => result)
  // The refund is an entry of its own, newest first, and the withdrawal stays in the list as
  // failed.
  expect(
    records.map((one: { details: { short: string }; status: string }) => [one.details.short, one.status]),
  ).toEqual([
    ['Refund', 'completed'],
    ['Withdrawal', 'failed'],
  ])
})

test('two withdrawals can not spend the same money', async () => {
  const client = newClient()
  // With one step, a single code finishes a withdrawal. The high max keeps the limit from refusing
  // 0.4 before the balance can.
  await client.control('PATCH', 'users/100102', { withdrawals: { steps: ['totp'], max: '100000' } })
  const ben = await client.as('ben')
  const ids = []
  // Both requests are accepted although together they need 0.8 of 0.52, because asking does not
  // reserve money.
  for (let i = 0; i < 2; i++)
    ids.push((await ben.post('finance/payments', wish({ amount: '0.4' }))).payment_id)
  // A fresh authenticator code is fetched for each confirmation.
  const confirm = async (id: string) =>
    ben.post(`finance/payments/${id}/totp-auth`, { token: await client.totp('ben') })
  expect((await confirm(ids[0])).payment_confirmed).toBe(true)
  // The balance is checked again at confirmation. 0.12 is left after the first, too little for
  // another 0.4.
  expect((await confirm(ids[1])).error.code).toBe('insufficient_funds_error')
  expect(await ben.get('finance/next/balances/btc')).toBe('0.12')
})

test('transfers arrive after a day, or with their confirmations', async () => {
  const client = newClient()
  const anna = await client.as('anna')
  const balance = (code: string) => anna.get(`finance/next/balances/${code}`)
  // One confirmation is recorded but credits nothing; the second completes the payment and adds
  // 0.01.
  const seen = await client.control('PATCH', 'payments/p100101-8', { confirmation: 1 })
  expect([seen.status, seen.details.confirmation, await balance('btc')]).toEqual(['pending', 1, '0.25'])
  await client.control('PATCH', 'payments/p100101-8', { confirmation: 2 })
  expect(await balance('btc')).toBe('0.26')

  const { public_id } = await client.control('POST', 'payments', {
    user: '100101',
    currency: 'LTC',
    amount: '3',
  })
  // A day is 86400 seconds. This stops one second short, and the next step of 2 goes one past it.
  await client.control('POST', 'clock', { advance: 86_399 })
  expect(await balance('ltc')).toBe('0')
  await client.control('POST', 'clock', { advance: 2 })
  expect(await balance('ltc')).toBe('3')
  expect((await anna.get(`finance/payments/history/${public_id}`)).status).toBe('completed')
  expect((await anna.get('finance/payments/pending')).records).toEqual([])
  // More than 24 hours have gone by, so a midnight lies between, and finance.midnight puts the
  // used amount back to 0.
  expect((await anna.get('finance/payments/user-withdrawal-limit/btc')).used_amount).toBe('0')
})

test('bank details are set up when first asked for', async () => {
  const client = newClient()
  const emil = await client.as('emil')
  const ask = () => emil.get('finance/payment-instructions/sepa/deposit/eur?amount=')
  expect((await ask()).status).toBe('creating')
  await client.control('POST', 'clock', { advance: 3 })
  expect(await ask()).toMatchObject({
    status: 'active',
    beneficiary_name: 'Emil Fischer',
    iban: 'LT351000000000100105',
  })
  // The mail goes out when the details become active, not on each request, so two requests still
  // leave one.
  expect((await client.control('GET', 'mail?kind=bank-details')).mail).toHaveLength(1)

  // An absent gate and a closed one are told apart: tron does not carry btc, while solana is known
  // for usdt but takes no deposits. With no gate in the path, as for bnb, the answer is
  // deposit_disabled.
  const cases = {
    'payment-instructions/fps/deposit/eur': 'invalid_deposit_method',
    'payment-instructions/swift/deposit/usd': 'deposit_disabled',
    'payment-instructions/crypto/deposit/bnb': 'deposit_disabled',
    'payment-instructions/crypto/deposit/tron/btc': 'invalid_gate',
    'payment-instructions/crypto/deposit/solana/usdt': 'deposit_disabled',
    'config/doge': 'currency_not_found',
  }
  for (const [path, expected] of Object.entries(cases))
    expect([path, (await emil.get(`finance/${path}`)).error.code]).toEqual([path, expected])
})

test('a state that is set by hand does not move on by itself', async () => {
  const client = newClient()
  const emil = await client.as('emil')
  // Setting 'creating' directly skips the step from 'none', which is where bankDeposit adds the
  // wait that would end it.
  await client.control('PATCH', 'users/emil@example.com', { bank: { sepa: 'creating' } })
  const ask = () => emil.get('finance/payment-instructions/sepa/deposit/eur')
  await ask()
  await client.control('POST', 'clock', { advance: 3600 })
  expect((await ask()).status).toBe('creating')
  // No rail is named, so the decision falls on the one that is 'creating'. The refusal shows as a
  // status in the details, not as an error answer.
  await client.control('POST', 'decisions', { user: '100105', subject: 'bank-details', approve: false })
  expect((await ask()).status).toBe('error')
})
