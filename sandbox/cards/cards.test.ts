/** @jest-environment node */
import { publicEncrypt, randomBytes } from 'node:crypto'

import { PUBLIC_KEY } from './keys.ts'
import { seal, unseal } from './secrets.ts'
import { type RunningServer, startServer } from '../machinery/startServer.ts'
import { testClient } from '../machinery/testClient.ts'

let server: RunningServer
/**
 * Numbers the worlds, so that each call of the helper below opens one of its own, cards-1, cards-2
 * and so on. The tests share one server, and cards or balances changed by one would otherwise show
 * up in the next.
 */
let worlds = 0
beforeAll(async () => {
  server = await startServer()
})
afterAll(() => server.close())

async function as(name: string) {
  const client = testClient(server.url, `cards-${++worlds}`)
  const { post } = await client.as(name)
  /** The result, or the code of the refusal. */
  const ask = async (path: string, body: object = {}) => {
    // A refusal comes back as its bare code, such as 'bad_request', so a plain toBe can check it.
    // Without an error the result is passed on.
    const { result, error } = await post(`product/application/cards/v1/${path}`, body)
    return error?.code ?? result
  }
  // Names the same asset in both calls, since an order that differs from its preview is refused.
  // The balance isn't checked against the price until the second call.
  const order = async (asset: string) => {
    const { operation_id } = await ask('cards/create/preview', intent(asset))
    return ask('cards/create', { operation_id, ...intent(asset) })
  }
  const user = (change?: object) =>
    client.control(change ? 'PATCH' : 'GET', `users/${name}@example.com`, change)
  return { ...client, ask, order, user }
}

const intent = (asset: string) => ({ type: 'VIRTUAL', name: 'Virtual Card', wallet_assets: [asset] })
const application = {
  operation_id: 'first',
  occupation: '29-1141',
  annual_salary: '12k-to-22k',
  account_purpose: 'other,investment',
  expected_monthly_volume: 'up-to-1k',
  card_intent: intent('USDT'),
}
const card_id = 'crd100109-1'

/**
 * The key travels as its Base64 text, 24 characters for 16 bytes, encrypted with the public key. A
 * test may pass other bytes as wrapped to see them refused.
 */
function session(key = randomBytes(16), wrapped = Buffer.from(key.toString('base64'))) {
  return { key, session_id: publicEncrypt({ key: PUBLIC_KEY, oaepHash: 'sha1' }, wrapped).toString('base64') }
}

// The fee is 5, so 1500 leaves 1495, while 1 is too little. 4243 is the first number free after
// the seeded 4240, 4241 and 4242.
test.each([
  ['1500', 'COMPLETED', [{ last4: '4243', balance: { asset: 'USDT', amount: '1495' } }]],
  ['1', 'FAILED', []],
])('an application takes its course by the clock, with %s USDT left', async (USDT, status, cards) => {
  const { ask, control, user } = await as('anna')
  expect(await ask('applications/create', { ...application, annual_salary: 'much' })).toBe('bad_request')
  expect(await ask('applications/create', { ...application, card_intent: intent('USDC') })).toBe(
    'INSUFFICIENT_FUNDS',
  )
  expect(await ask('applications/create', application)).toMatchObject({
    application: { status: 'IN_PROGRESS' },
  })
  // The application went in while the wallet could pay. Changing the balance only now shows that
  // the outcome depends on what is there when the card is issued.
  await user({ balances: { USDT } })

  await control('POST', 'clock', { advance: 12 })
  expect(await ask('cards/list')).toMatchObject({
    cards: [],
    application: { card_result: { status: 'PENDING' } },
  })
  // After 12 the card was still pending; these 6 more, 18 in all, bring the outcome.
  await control('POST', 'clock', { advance: 6 })
  expect(await ask('cards/list')).toMatchObject({ cards, application: { card_result: { status } } })
})

test('the identity check opens the application, and the issuer’s page resumes it', async () => {
  const { ask, control, user } = await as('dora')
  await control('POST', 'decisions', { user: 'dora@example.com', subject: 'identity', approve: true })
  expect((await ask('cards/list')).application.status).toBe('NEEDS_APPLICATION')

  // 5 USDC are exactly one fee, so the card approved below leaves 0 in its wallet: a balance equal
  // to the fee is enough.
  await user({ card_application: { status: 'ACTION_REQUIRED' }, balances: { USDC: '5' } })
  expect((await ask('cards/list')).application.application_completion_link).toContain(
    'card-application?user=',
  )
  expect(await control('POST', 'pages/card-application', { user: '100104' })).toEqual({
    status: 'IN_PROGRESS',
  })
  await control('POST', 'decisions', { user: 'dora@example.com', subject: 'card-application', approve: true })
  expect((await ask('cards/list')).cards).toMatchObject([{ balance: { asset: 'USDC', amount: '0' } }])
})

test.each([
  ['fred', 'action_restricted'],
  ['anna', 'bad_request'],
])('%s gets no card by order', async (name, code) => {
  expect(await (await as(name)).order('USDT')).toBe(code)
})

test('an order is paid once, on the terms of its preview, up to three cards', async () => {
  const { ask, order, user } = await as('ben')
  const { operation_id } = await ask('cards/create/preview', intent('USDT'))
  // Refused because the preview was for USDT. The refusal doesn't use up the operation, as the
  // next order with the same id goes through.
  expect(await ask('cards/create', { operation_id, ...intent('USDC') })).toBe('object_doesnt_exists')
  const first = await ask('cards/create', { operation_id, ...intent('USDT') })
  expect(await ask('cards/create', { operation_id, ...intent('USDT') })).toEqual(first)

  expect(await order('USDC')).toBe('INSUFFICIENT_FUNDS')
  await order('USDT')
  await order('USDT')
  // The repeated order made no card and the one in USDC failed, so there are three cards by now,
  // paid with three fees of 5.
  expect(await order('USDT')).toBe('bad_request')
  expect((await user()).balances.USDT).toBe('1485')
})

test('a reissue keeps wallet and limit, and ends the old card', async () => {
  const { ask } = await as('iris')
  const limits = (amount: string) => [{ amount: { asset: 'USD', amount }, frequency: 'DAILY' }]
  expect(await ask('cards/spend-limit/set', { card_id, limits: limits('1.5') })).toBe(
    'field_validation_error',
  )
  await ask('cards/spend-limit/set', { card_id, limits: limits('300') })
  await ask('cards/freeze', { card_id })
  expect(await ask('cards/freeze', { card_id })).toBe('CARD_ALREADY_FROZEN')

  // The card is frozen at this point. A reissue accepts that, and the new card starts out active.
  const { operation_id } = await ask('cards/reissue/preview', { card_id })
  const { card } = await ask('cards/reissue', { card_id, operation_id })

  expect(card).toMatchObject({
    id: 'crd100109-2',
    status: 'ACTIVE',
    balance: { asset: 'USDC', amount: '495' },
  })
  expect(await ask('cards/spend-limit/get', { card_id: card.id })).toEqual({ limits: limits('300') })
  expect(await ask('cards/reissue/preview', { card_id })).toBe('card_must_be_active')
})

test('a key serves one request, and only as Base64 text', async () => {
  const { ask, user } = await as('iris')
  const { key, session_id } = session()
  expect(unseal((await ask('cards/reveal', { card_id, session_id })).encrypted_pan, key)).toBe(
    '4111111111114242',
  )
  expect(await ask('cards/reveal', { card_id, session_id })).toBe('bad_request')
  const raw = randomBytes(16)
  // Sixteen raw bytes, wrapped without Base64, are refused even though they decrypt well.
  expect(await ask('cards/reveal', { card_id, session_id: session(raw, raw).session_id })).toBe('bad_request')

  // The default runs session() anew at each call, which matters because a refused PIN has used up
  // its key as well.
  const setPin = (block: string, { key, session_id } = session()) =>
    ask('cards/pin/set', { card_id, session_id, encrypted_pin: seal(block, key) })
  expect(await setPin('2580')).toBe('bad_request')
  await setPin('242580FFFFFFFFFF')
  expect((await user()).cards[0].pin).toBe('2580')
})

test("nobody reads another's card", async () => {
  const { ask } = await as('hugo')
  // Both ids exist but belong to iris. Hugo gets the same answer as for an unknown id.
  expect(await ask('cards/get', { card_id })).toBe('object_doesnt_exists')
  expect(await ask('cards/transactions/get', { transaction_id: 'ctx100109-1' })).toBe('object_doesnt_exists')
})
