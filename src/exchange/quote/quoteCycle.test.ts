/*
 * Drives a quote cycle through timed scenarios against the app's store, with `ExchangeAPI.doPost`
 * replaced by a small server that follows the settings in `server`. A scenario is a row of steps,
 * either milliseconds on a fake clock or events for the cycle; then `seen` gathers the form, the
 * store and the requests made into one object to compare. The tests after the table cover
 * `submit`, two cycles on one store, and how answers to an execution are read. The store outlives
 * each test, so what one leaves there can reach the next.
 */
import { toDecimal } from '@/core/decimal'
import { APIError, NetworkError } from '@/core/errors'
import { store } from '@/store'

import { createQuoteCycle, type QuoteCycle } from './quoteCycle'
import { defaultPair } from './quoteForm'
import { fetchExchangeExecute } from '../data/exchangeActions'
import { ExchangeAPI, type ExchangeEstimateRequest, type ExchangeRateRequest } from '../data/ExchangeAPI'
import { termsOf } from '../data/matchesExchangeEstimate'

/** What a unit brings, how long an answer takes, and what has been asked. */
let server: {
  price: number
  takes: number
  refusal?: string
  offline?: boolean
  body?: unknown
  asked: string[]
}
let cycle: QuoteCycle

function answerTo(request: ExchangeEstimateRequest | ExchangeRateRequest) {
  const price = { amount: String(server.price) }
  // A rate request has only `from_asset` and `to_asset`, while an estimate request has `from` or
  // `to` itself as a key.
  if (!('from' in request || 'to' in request)) {
    server.asked.push(`${request.from_asset} > ${request.to_asset}`)
    return { average_price: price }
  }
  const { from, to, fixed, amount } = termsOf(request)
  server.asked.push(fixed === 'from' ? `${amount} ${from} > ${to}` : `${from} > ${amount} ${to}`)
  // At a price of 2, paying 10 brings 20, and receiving 10 costs 10 / 2 = 5.
  const paid = toDecimal(amount).div(fixed === 'from' ? 1 : server.price)
  // Amounts go out as numbers, so a tiny one has an exponent: 10 at a price of 5e-9 brings 5e-8,
  // which the form has to show as 0.00000005.
  return {
    operation_id: `ex_${server.asked.length}`,
    from: { asset: from, amount: paid.toNumber() },
    to: { asset: to, amount: paid.times(server.price).toNumber() },
    fee: { asset: to, amount: '0' },
    average_price: price,
  }
}

async function post(_path: string, request: unknown) {
  // The settings are read, and the answer is worked out, before the wait. A scenario can so change
  // the server while a request is under way, and the earlier request still ends with its own
  // delay, price or refusal.
  const { takes, refusal, offline, body } = server
  const result = answerTo(request as ExchangeEstimateRequest)
  await new Promise((resolve) => setTimeout(resolve, takes))
  if (offline) throw new NetworkError()
  if (refusal) throw new APIError({ code: refusal, message: 'Refused.' })
  // `body` takes the place of the whole answer, including the `result` around it, to try malformed
  // ones.
  return body ?? { result }
}

beforeEach(() => {
  // The fake clock has to be in place before the cycle sets its first timer.
  jest.useFakeTimers()
  server = { price: 2, takes: 100, asked: [] }
  jest.spyOn(ExchangeAPI.prototype, 'setOptionsRequest').mockResolvedValue()
  jest.spyOn(ExchangeAPI.prototype, 'doPost').mockImplementation(post)
  cycle = createQuoteCycle(store, defaultPair)
  // Out of focus this only notes that the assets are known. It is `focus` that starts the
  // debounce, so each scenario begins with a request for the rate 500 ms away, unless an edit
  // comes first.
  cycle.assetsChanged(true)
  cycle.focus()
})

afterEach(() => {
  // Stops the debounce and the countdown and empties the stored estimate, while the fake timers
  // that they belong to are still installed.
  cycle.blur()
  jest.useRealTimers()
})

/** Milliseconds that pass, or something that happens. */
type Step = number | (() => unknown)

/**
 * The helpers return functions because the table is built before `beforeEach` has made a cycle:
 * `cycle` and `server` are looked up only when the step runs.
 */
const pay = (text: string) => () => cycle.enter('from', text)
const receive = (text: string) => () => cycle.enter('to', text)
const serve = (change: Partial<typeof server>) => () => Object.assign(server, change)
const on =
  (
    event:
      | 'swap'
      | 'blur'
      | 'focus'
      | 'submit'
      | 'confirmationClosed'
      | `execution${'Started' | 'Succeeded' | 'Failed' | 'Unanswered'}`,
  ) =>
  () =>
    cycle[event]()
/** From a change to its answer, and from there to the renewal. */
const [ANSWERED, RUN_OUT] = [600, 30_000]
/**
 * As noted in `asked`: the amount stands on the side that the request fixes.
 */
const ten = '10 USDC > ETH'
const forTen = 'USDC > 10 ETH'

/**
 * Joins both halves of a quote: the texts and flags of the form, and the estimate, error and
 * seconds of the store.
 */
function seen() {
  const { amounts, updating, belowMinimum, rate } = cycle.getForm()
  const { estimate, errors, seconds, loadingState } = store.getState().exchangeStore
  return {
    asked: server.asked,
    fields: [amounts.from, amounts.to],
    updating,
    belowMinimum,
    rate,
    seconds,
    estimate: estimate?.to.amount,
    error: errors.estimate?.message,
    loading: loadingState.estimate,
  }
}

// An edit is asked about after 500 ms and answered 100 ms later, and only then do the 30 seconds
// begin; a renewal needs another 100 ms for its answer. In "ignores a late answer" the second edit
// comes at 500 and is answered at 1100. The first answer arrives at 5500 and changes nothing, so
// at 6100 the count is 30 - 5 = 25.
test.each<[string, Step[], Partial<ReturnType<typeof seen>>]>([
  ['waits for the last key', [pay('1'), 499, pay('10'), 499], { asked: [], updating: true }],
  [
    'asks once after it',
    [pay('1'), 499, pay('10'), ANSWERED],
    { asked: [ten], fields: ['10', '20'], updating: false },
  ],
  ['counts from the answer', [serve({ takes: 5000 }), pay('10'), 5500, 29_000], { asked: [ten], seconds: 1 }],
  [
    'renews with the old figures in view',
    [pay('10'), ANSWERED, serve({ price: 3 }), RUN_OUT],
    { asked: [ten, ten], fields: ['10', '20'], estimate: '20', updating: true, seconds: 30 },
  ],
  [
    'shows the renewed figures',
    [pay('10'), ANSWERED, serve({ price: 3 }), RUN_OUT, 100],
    { fields: ['10', '30'] },
  ],
  [
    'drops the figures at an edit',
    [pay('10'), ANSWERED, pay('100')],
    { fields: ['100', ''], estimate: undefined },
  ],
  [
    'ignores a late answer',
    [serve({ takes: 5000 }), pay('10'), 500, serve({ takes: 100 }), pay('100'), ANSWERED, 5000],
    { fields: ['100', '200'], estimate: '200', seconds: 25 },
  ],
  [
    'ignores a late refusal',
    [
      serve({ takes: 900, refusal: 'AMOUNT_BELOW_ALLOWED_MINIMUM' }),
      pay('1'),
      500,
      serve({ takes: 100, refusal: undefined }),
      pay('10'),
      1000,
    ],
    { fields: ['10', '20'], belowMinimum: false, error: undefined },
  ],
  [
    'asks for the rate without an amount',
    [pay('0.'), ANSWERED, RUN_OUT],
    { asked: ['USDC > ETH', 'USDC > ETH'], rate: '2' },
  ],
  [
    'shows no rate after a failure',
    [ANSWERED, serve({ body: {} }), RUN_OUT, 100],
    { rate: null, updating: false },
  ],
  ['asks nothing for nothing to receive', [receive(''), 500, RUN_OUT, 1000], { asked: [], seconds: 29 }],
  ['follows the side typed last', [pay('4'), ANSWERED, receive('10'), ANSWERED], { fields: ['5', '10'] }],
  ['swaps the assets and keeps the amount', [pay('10'), on('swap'), ANSWERED], { asked: ['10 ETH > USDC'] }],
  ['writes plain digits', [serve({ price: 5e-9 }), pay('10'), ANSWERED], { fields: ['10', '0.00000005'] }],
  [
    'keeps its quote when a field is tidied',
    [pay('10.0'), ANSWERED, pay('10')],
    { fields: ['10', '20'], updating: false },
  ],
  [
    'tells the minimum, and tries again',
    [serve({ refusal: 'AMOUNT_BELOW_ALLOWED_MINIMUM' }), pay('10'), ANSWERED, RUN_OUT, 100],
    { asked: [ten, ten], fields: ['10', ''], belowMinimum: true },
  ],
  [
    'keeps the figures beside a failed renewal',
    [pay('10'), ANSWERED, serve({ refusal: 'CLOSED' }), RUN_OUT, 100],
    { fields: ['10', '20'], error: 'Refused.', belowMinimum: false },
  ],
  [
    'is asked for again soon after a lost connection',
    [serve({ offline: true }), pay('10'), ANSWERED, serve({ offline: false }), 3100],
    { asked: [ten, ten], fields: ['10', '20'], error: undefined, seconds: 30 },
  ],
  [
    'fails on an answer without an estimate',
    [serve({ body: { result: {} } }), pay('10'), ANSWERED],
    { error: expect.stringContaining('Something went wrong'), loading: false, updating: false },
  ],
  ['rests when left', [pay('10'), ANSWERED, on('blur'), 2 * RUN_OUT], { asked: [ten], estimate: undefined }],
  [
    'goes on when it is back',
    [pay('10'), on('blur'), 900, on('focus'), ANSWERED],
    { asked: [ten], fields: ['10', '20'] },
  ],
  [
    'rests in the background, and renews on return',
    [
      pay('10'),
      ANSWERED,
      () => cycle.activityChanged(false),
      3 * RUN_OUT,
      () => cycle.activityChanged(true),
      100,
    ],
    { asked: [ten, ten], seconds: 30 },
  ],
  ['waits for unknown assets', [pay('10'), () => cycle.assetsChanged(false), RUN_OUT], { asked: [] }],
  [
    'starts afresh with the pair of a route',
    [receive('10'), () => cycle.routePair({ from: 'btc', to: 'eur' }), ANSWERED],
    { asked: ['BTC > EUR'], fields: ['', ''] },
  ],
  [
    'renews the amount to pay under the confirmation',
    [receive('10'), ANSWERED, on('submit'), serve({ price: 4 }), RUN_OUT, 100],
    { asked: [forTen, '5 USDC > ETH'], fields: ['5', '10'], estimate: '20' },
  ],
  [
    'returns to the amount to receive after it',
    [
      receive('10'),
      ANSWERED,
      on('submit'),
      serve({ price: 4 }),
      RUN_OUT,
      100,
      on('confirmationClosed'),
      ANSWERED,
    ],
    { asked: [forTen, '5 USDC > ETH', forTen], fields: ['2.5', '10'] },
  ],
  [
    'takes over the renewed estimate after it',
    [pay('10'), ANSWERED, on('submit'), serve({ price: 4 }), RUN_OUT, 100, on('confirmationClosed')],
    { fields: ['10', '40'], updating: false },
  ],
  [
    'asks nothing while executing',
    [
      pay('10'),
      ANSWERED,
      on('submit'),
      on('executionStarted'),
      on('confirmationClosed'),
      pay('7'),
      2 * RUN_OUT,
    ],
    { asked: [ten], updating: false },
  ],
  [
    'empties the form after a success',
    [pay('10'), ANSWERED, on('submit'), on('executionStarted'), on('executionSucceeded'), ANSWERED],
    { asked: [ten, 'USDC > ETH'], fields: ['', ''] },
  ],
  [
    'keeps what was typed during it',
    [
      pay('10'),
      ANSWERED,
      on('submit'),
      on('executionStarted'),
      on('confirmationClosed'),
      pay('7'),
      on('executionSucceeded'),
      ANSWERED,
    ],
    { fields: ['7', '14'] },
  ],
  [
    'quotes anew after a failure',
    [pay('10'), ANSWERED, on('submit'), on('executionStarted'), on('executionFailed'), ANSWERED],
    { asked: [ten, ten], fields: ['10', '20'] },
  ],
  [
    'rests after a lost answer while that exchange can be repeated',
    [pay('10'), ANSWERED, on('submit'), on('executionStarted'), on('executionUnanswered'), RUN_OUT],
    { asked: [ten], fields: ['10', '20'] },
  ],
  [
    'is a new one once the user has given that up',
    [
      pay('10'),
      ANSWERED,
      on('submit'),
      on('executionStarted'),
      on('executionUnanswered'),
      on('confirmationClosed'),
      ANSWERED,
    ],
    { asked: [ten, ten], fields: ['10', '20'] },
  ],
])('the quote %s', async (_, steps, expected) => {
  for (const step of steps) {
    // The async variant lets promises settle between timers. An answer starts the countdown in a
    // promise callback, which a synchronous advance would pass by.
    if (typeof step === 'number') await jest.advanceTimersByTimeAsync(step)
    else step()
  }
  // Only the keys that a row names are compared, but `asked` has to match in full, so a surplus
  // request fails the test.
  expect(seen()).toMatchObject(expected)
})

test('only a payable amount with its estimate is confirmed', async () => {
  // Lets the opening request for the rate finish. Until then the form is updating, and `submit`
  // returns undefined before it looks at the amounts.
  await jest.advanceTimersByTimeAsync(ANSWERED)
  expect(cycle.submit()).toBe('amount-required')
  cycle.enter('from', '10')
  expect(cycle.submit()).toBeUndefined()
  await jest.advanceTimersByTimeAsync(ANSWERED)
  // The quote is complete by now, so the flag alone decides between the last two results.
  cycle.payChecked(false)
  expect(cycle.submit()).toBe('invalid-amount')
  cycle.payChecked(true)
  expect(cycle.submit()).toBe('confirm')
})

test("the late end of a former form's exchange leaves the present quote alone", async () => {
  // Both cycles write to the same store. The former one never had the focus, so its
  // `executionFailed` refreshes only its own form and doesn't reset the stored estimate, 10 at a
  // price of 2.
  const former = createQuoteCycle(store, defaultPair)
  former.executionStarted()
  cycle.enter('from', '10')
  await jest.advanceTimersByTimeAsync(ANSWERED)
  former.executionFailed()
  expect(seen().estimate).toBe('20')
})

// An empty object counts as a result, whereas null or a text in place of the answer makes the
// action fail.
test.each([
  [{ result: {} }, 'fulfilled'],
  [{ result: null }, 'rejected'],
  ['<html>', 'rejected'],
])('an execution answered with %j is %s', async (body, status) => {
  jest.spyOn(ExchangeAPI.prototype, 'doPost').mockResolvedValue(body)
  const money = { asset: 'BTC', amount: '1' }
  const outcome = await store.dispatch(
    fetchExchangeExecute({ operation_id: 'ex_1', from: money, to_estimated: money }),
  )
  expect(outcome.meta.requestStatus).toBe(status)
  // The flag has to fall after a failure too: while it is up, a cycle asks for no quote and
  // `submit` confirms nothing.
  expect(store.getState().exchangeStore.loadingState.execute).toBe(false)
})
