/*
 * Runs the real store, the requests and the phone's storage against answers made up here, to hold
 * down how balances get from the server to the screen. Most cases set an answer, refresh and then
 * read the store, the storage or the requests sent. The recurring subjects are amounts that cannot
 * be read, answers that come too late, and the copy that the phone keeps for the next launch.
 */
import { setSignedInAreaOpen } from '@/core/applicationSlice'
import { getDataAsyncStorage } from '@/core/storage/asyncStorage'
import { answerRequests, type TestAnswer, type TestRequest } from '@/device/preview/answerRequests'
import { phone } from '@/device/preview/phone'
import { clear } from '@/session/authSlice'
import { store } from '@/store'

import { restoreBalances } from './restoreBalances'
import { storedAsset } from '../assets/storedAsset'
import { fetchBalance, fetchBalances, fetchTransactions } from '../finance/financeActions'

const gate = { name: 'bitcoin', type: 'manual', withdraw: { minimal_amount: '0.001', decimals: null } }
const open = { deposit_enabled: true, withdrawal_enabled: true, wallets_enabled: true, gates: [gate] }
const config = {
  circle_enabled: false,
  currencies: { btc: open, eur: { ...open, gates: [] } },
  gates_common: {},
}
/**
 * One asset's entry in the summary. The amounts are `unknown` so that a test can pass what the
 * server should not send.
 */
const euros = (asset: string, amount: unknown, amount_eq: unknown) => ({
  asset,
  amount,
  eq_asset: 'EUR',
  amount_eq,
  amount_change_eq: '0',
  amount_change_percent_eq: '0',
  balance_is_small: false,
})
/**
 * The figures agree: 15000 for the bitcoin and 250 for the euros make the total of 15250.
 */
const summary = {
  total: { eq_asset: 'EUR', amount_eq: '15250', amount_change_eq: '294.12', amount_change_percent_eq: '2' },
  by_asset: [euros('BTC', '0.25', '15000'), euros('EUR', '250', '250')],
}
/**
 * The server can put such a record where a total or a figure is expected.
 */
const noRate = { code: 'no_rate_error', message: 'No rate' }

let requests: TestRequest[]
/**
 * Found by the last part of a request's path. A function lets a test hold the answer back; a path
 * without an entry gets status 500.
 */
let answers: Record<string, TestAnswer | (() => Promise<TestAnswer>)>

beforeEach(() => {
  phone.reset()
  // The store is shared by the tests, so what the one before has left must go first.
  store.dispatch(clear())
  store.dispatch(setSignedInAreaOpen(true))
  requests = []
  answers = { config: { body: config }, summary: { body: { result: summary } } }
  answerRequests((request) => {
    requests.push(request)
    const answer = answers[request.path.split('/').at(-1) ?? '']
    return typeof answer === 'function' ? answer() : (answer ?? { status: 500 })
  })
})

const refresh = () => store.dispatch(fetchBalances()).unwrap()

async function refreshWith(result: object): Promise<void> {
  answers.summary = { body: { result } }
  await refresh()
}

/** The writes to the phone are not waited for by anybody. */
const writesAreDone = () => new Promise((resolve) => setTimeout(resolve, 20))

test('a refresh brings balances, totals and the display currency, also without a new configuration', async () => {
  answers.config = { status: 500 }
  await refresh()
  // The summary is posted with its period, the configuration is asked for without a body. Its
  // failure does not fail the refresh.
  expect(requests.map(({ body }) => body)).toEqual([{ period: '24H' }, undefined])

  const { currenciesStore, financeStore, statisticsStore, applicationStore } = store.getState()
  expect(storedAsset('BTC')).toMatchObject({ balance: '0.25', balanceValue: '15000', balanceIsSmall: false })
  expect(currenciesStore).toMatchObject({
    isLoading: false,
    totalValue: { value: '15250', currency: { code: 'EUR', decimalDigits: 2 } },
  })
  expect(financeStore.balancesIsLoading).toBe(false)
  expect(statisticsStore.total).toMatchObject({ amountEquivalent: '15250', changeInAmount: '294.12' })
  expect(statisticsStore.totalByAsset.btc).toMatchObject({ asset: 'BTC', amount: '0.25' })
  expect(applicationStore.defaultCurrency).toBe('eur')
})

test('an asset without a price is worth an unknown amount, and the total stays what it was', async () => {
  await refresh()
  // Three oddities at once: an error in place of the total, an amount that is a number and has no
  // value, and an entry without a code, which must not become an asset.
  await refreshWith({ total: noRate, by_asset: [euros('BTC', 0.5, null), euros('', '7', '7')] })

  expect(storedAsset('btc')).toMatchObject({ balance: '0.5', balanceValue: null })
  expect(storedAsset('')).toBeUndefined()
  expect(store.getState().statisticsStore.total.amountEquivalent).toBe('')
  // The two stores differ on purpose here: the statistics lose their total, while the total on
  // display keeps the last known figure.
  expect(store.getState().currenciesStore.totalValue?.value).toBe('15250')
  await writesAreDone()
  expect(await getDataAsyncStorage()).toMatchObject({
    total_value: null,
    balances: { BTC: { balance: '0.5' } },
  })
})

test('of a total whose change is an error record the rest still counts', async () => {
  await refreshWith({ total: { ...summary.total, amount_change_eq: noRate } })
  expect(store.getState().statisticsStore.total).toMatchObject({
    amountEquivalent: '15250',
    changeInAmount: '',
    changeError: 'No rate',
  })
  // A good answer must also take the old error away.
  await refreshWith(summary)
  expect(store.getState().statisticsStore.total.changeError).toBeUndefined()
})

// The balance before is '0.25'. A zero is a real answer and replaces it, as number or as text;
// what cannot be read leaves it alone. The value '1' is taken over in both cases.
test.each([
  ['the number 0', 0, '0'],
  ['the text 0', '0', '0'],
  ['nothing', undefined, '0.25'],
  ['an empty text', '', '0.25'],
  ['a record', {}, '0.25'],
])('a balance that comes as %s leaves %p', async (_, amount, expected) => {
  await refresh()
  await refreshWith({ by_asset: [euros('BTC', amount, '1')] })
  expect(storedAsset('btc')).toMatchObject({ balance: expected, balanceValue: '1' })
})

test('a slow answer does not bring back the balances of before', async () => {
  let answerLate: (answer: TestAnswer) => void = () => {}
  answers.summary = () => new Promise((resolve) => (answerLate = resolve))
  const slow = refresh()
  // Gives the first request time to arrive. Until then `answerLate` is still the empty function,
  // and the answer for the second refresh would replace the one held back.
  await writesAreDone()
  await refreshWith({ ...summary, by_asset: [euros('BTC', '0.3', '18000')] })
  // The older request is answered last, with '0.25'. The '0.3' of the newer one has to stay.
  answerLate({ body: { result: summary } })
  await slow
  expect(storedAsset('btc')?.balance).toBe('0.3')
})

test('nor does a slow answer about one asset, or a slow summary after that asset was asked for alone', async () => {
  let answerLate: (answer: TestAnswer) => void = () => {}
  const late = () => new Promise<TestAnswer>((resolve) => (answerLate = resolve))
  const refreshOne = () => store.dispatch(fetchBalance('btc')).unwrap()
  // Configuration and balance of one asset can both end in its code, so the configuration is told
  // apart by its path.
  answerRequests(({ path }) => {
    if (path.includes('/config/')) return { body: open }
    const answer = answers[path.split('/').at(-1) ?? '']
    return typeof answer === 'function' ? answer() : (answer ?? { status: 500 })
  })

  answers.btc = late
  const slow = refreshOne()
  await writesAreDone()
  await refreshWith({ ...summary, by_asset: [euros('BTC', '0.2', '12000')] })
  // The body is JSON text, hence the quotes within the quotes.
  answerLate({ body: '"0.25"' })
  await slow
  expect(storedAsset('btc')?.balance).toBe('0.2')

  answers.summary = late
  const slowSummary = refresh()
  await writesAreDone()
  answers.btc = { body: '"0.1"' }
  await refreshOne()
  answerLate({ body: { result: summary } })
  await slowSummary
  // The late summary is outdated only for this one balance: '0.1' stays, while the value still
  // moves from '12000' to '15000', and the euros are taken over as usual.
  expect(storedAsset('btc')).toMatchObject({ balance: '0.1', balanceValue: '15000' })
  expect(storedAsset('eur')?.balance).toBe('250')
})

test('an answer without its content is a failure that ends the loading and keeps the balances', async () => {
  await refresh()
  // An answer with a good status but no `result` must reject, just like a failed request.
  answers.summary = { body: {} }
  await expect(refresh()).rejects.toThrow()
  expect(store.getState().currenciesStore.isLoading).toBe(false)
  expect(store.getState().financeStore.balancesIsLoading).toBe(false)
  expect(storedAsset('btc')?.balance).toBe('0.25')
})

test('what has not changed keeps its record', async () => {
  await refresh()
  const before = store.getState().assetsStore.assetsCached
  await refresh()
  // Compared by identity, not by content: a new but equal object would make selectors and screens
  // work again for nothing.
  expect(store.getState().assetsStore.assetsCached).toBe(before)

  await refreshWith({ by_asset: [euros('BTC', '0.3', '18000'), euros('EUR', '250', '250')] })
  const { assetsCached } = store.getState().assetsStore
  expect(assetsCached.btc?.balance).toBe('0.3')
  // The bitcoin has changed, yet the euros beside it keep their very record.
  expect(assetsCached.eur).toBe(before.eur)
})

test('the next launch shows the last balances, and leaves the fresh ones to the screens', async () => {
  await refresh()
  await writesAreDone()
  const cached = await getDataAsyncStorage()
  const { assetsStore, currenciesStore, statisticsStore } = store.getState()
  // Signing out empties the store, so what is found there afterwards can only come from the cached
  // record.
  store.dispatch(clear())

  requests = []
  await restoreBalances(cached ?? {})
  expect(store.getState()).toMatchObject({
    assetsStore: { assetsCached: assetsStore.assetsCached },
    currenciesStore: { totalValue: currenciesStore.totalValue },
    statisticsStore: { total: statisticsStore.total, totalByAsset: statisticsStore.totalByAsset },
  })
  // A complete record is enough; restoring it sends no request.
  expect(requests).toEqual([])
})

// One damaged part spoils the whole record: a total or balances that are missing, JSON that breaks
// off, or JSON that holds no record.
test.each([
  { total_value: null },
  { balances: undefined },
  { statisticsTotalBalanceByAsset: '{"btc"' },
  { statisticsTotalBalanceByAsset: 'null' },
])('with %j in the cached record nothing of it is shown, and the balances are fetched', async (change) => {
  await refresh()
  await writesAreDone()
  const cached = { ...(await getDataAsyncStorage()), ...change }
  store.dispatch(clear())

  await restoreBalances(cached)
  // Still null here, because restoring does not wait for the request that it starts. After the
  // pause the total has come from the server.
  expect(store.getState().currenciesStore.totalValue).toBeNull()
  await writesAreDone()
  expect(store.getState().currenciesStore.totalValue?.value).toBe('15250')
})

test('balances that arrive after the sign-out reach neither the store nor the phone', async () => {
  let answer = (_: TestAnswer) => {}
  answers.summary = () => new Promise((resolve) => (answer = resolve))
  const late = refresh()
  await writesAreDone()
  store.dispatch(clear())
  answer({ body: { result: summary } })
  // The request itself still succeeds; only its effects must be absent.
  await late
  await writesAreDone()
  expect(storedAsset('btc')).toBeUndefined()
  expect((await getDataAsyncStorage())?.balances).toBeUndefined()
})

test('one asset is refreshed with its routes, and not without them', async () => {
  answers.btc = { body: '"12.5"' }
  answers.config = { status: 500 }
  // The balance alone is not enough: without a readable configuration the whole request fails.
  await expect(store.dispatch(fetchBalance('btc')).unwrap()).rejects.toThrow()

  answerRequests(({ path }) => ({ body: path.includes('/config/') ? open : '"12.5"' }))
  await store.dispatch(fetchBalance('btc')).unwrap()
  // This answer tells no value, so for an asset that had none it stays null.
  expect(storedAsset('btc')).toMatchObject({
    balance: '12.5',
    balanceValue: null,
    gates: [{ name: 'bitcoin' }],
  })
})

test('a page of transactions is asked for by offset', async () => {
  answers.transactions = { body: { result: { records: [], count: 70 } } }
  const page = await store.dispatch(fetchTransactions({ page: 3, page_size: 30 })).unwrap()
  expect(page).toEqual({ records: [], count: 70 })
  // Pages count from 1: the third page of 30 begins after (3 - 1) * 30 = 60 records.
  expect(requests[0]?.body).toEqual({ offset: 60, limit: 30 })
})

// A plain `Number()` would make 0 of null, '' and [], and 1 of true. The balance before is '0'
// and, unlike the '0.25' further up, it is not kept: the result is the empty text for unknown.
test.each([null, '', 'abc', {}, [], true])('an amount of %p is unknown, never zero', async (amount) => {
  await refreshWith({ ...summary, by_asset: [euros('BTC', '0', '0')] })
  await refreshWith({ ...summary, by_asset: [euros('BTC', amount, '31200')] })
  expect(storedAsset('btc')).toMatchObject({ balance: '', balanceValue: '31200' })
})

// The configuration names btc, so it has a record without a balance. A whole summary that leaves
// it out proves a zero. An entry that cannot be read might have been the bitcoin, so then the
// balance stays unknown.
test.each([
  ['a whole summary', [], '0.00'],
  ['a summary with an unreadable entry', [{ asset: 7, amount: '1' }], ''],
])('what %s does not name has the balance %p', async (_, rest, balance) => {
  await refreshWith({ ...summary, by_asset: [euros('EUR', '250', '250'), ...rest] })
  expect(storedAsset('btc')?.balance).toBe(balance)
})

test('the display currency is known from the phone, and from a summary without a total', async () => {
  const currency = () => store.getState().applicationStore.defaultCurrency
  await refreshWith({ ...summary, total: { ...summary.total, eq_asset: 'USD' } })
  await writesAreDone()
  const cached = await getDataAsyncStorage()
  // Without a total the currency comes from the entry of an asset, here GBP.
  await refreshWith({ total: noRate, by_asset: [{ ...euros('BTC', '1', '1'), eq_asset: 'GBP' }] })
  expect(currency()).toBe('gbp')

  // With the server failing, 'usd' can only come from the phone's record.
  answers.summary = { status: 500 }
  await restoreBalances(cached ?? {})
  expect(currency()).toBe('usd')
  // Lets work that is still under way end before the next test.
  await writesAreDone()
})
