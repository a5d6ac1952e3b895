/*
 * Checks the rules for single assets first, such as kinds, decimals, gateways and sorting, then
 * how the store takes in answers. The store tests set body to the next answer, dispatch a fetch
 * action and look at the state; sent collects the request bodies. Where the order of answers
 * matters, pending and fulfilled are dispatched by hand with request ids instead. The store is
 * shared, so it is cleared before each of these tests.
 */
import { read } from '@/core/api/readers'
import { setDefaultCurrency } from '@/core/applicationSlice'
import { answerRequests } from '@/device/preview/answerRequests'
import { phone } from '@/device/preview/phone'
import { clear } from '@/session/authSlice'
import { store } from '@/store'

import { createAsset, findAsset } from './asset'
import {
  fetchAssetInfo,
  fetchAssetsBatch,
  fetchAssetsList,
  fetchPrices,
  fetchPricesBatch,
} from './assetsActions'
import { readGateway } from './gateway'
import { sortAssets } from './sortAssets'
import { storedAsset } from './storedAsset'
import { currencyConfigWithGates } from '../finance/configRecords'

// ADA shows that the case of the code does not matter. SOL has no decimals of its own and gets the
// 8 of crypto; PAXG gets 2 as a stable coin.
test.each([
  ['ADA', 'crypto', 6],
  ['ont', 'crypto', 0],
  ['xlm', 'crypto', 7],
  ['sol', 'crypto', 8],
  ['paxg', 'stable-coin', 2],
  ['usd', 'fiat', 2],
])('%s is %s with %i decimals', (code, type, decimalDigits) => {
  expect(createAsset(code)).toMatchObject({ code: code.toLowerCase(), type, decimalDigits })
})

test('a code that every object knows is no asset', () => {
  // A plain index would find the constructor that an empty object inherits; only own keys count.
  expect(findAsset({}, 'constructor')).toBeUndefined()
})

// Only a positive whole number is a target. Zero, a fraction, a number written as text and a
// missing value all read as null.
test.each([
  [3, 3],
  [0, null],
  [2.5, null],
  ['3', null],
  [undefined, null],
])('a confirmation target of %p reads as %p', (target, expected) => {
  const { gates } = read(currencyConfigWithGates, { gates: [{ deposit: { confirmations_target: target } }] })
  // The gate names nothing but its deposit, so the other members show the defaults: deposits are
  // open, the network is not.
  expect(gates.map(readGateway)[0]).toMatchObject({
    depositConfirmationTarget: expected,
    withdrawDecimals: 8,
    enabledDeposit: true,
    network: { enabled: false, position: 9999 },
  })
})

test('assets go by value, then by code', () => {
  // '10.00' and '10' are equal as numbers, so the code decides and btc goes before eth. Without a
  // value ada comes last, even behind 0.5.
  const assets = [
    { ...createAsset('eth'), balanceValue: '10.00' },
    createAsset('ada'),
    { ...createAsset('btc'), balanceValue: '10' },
    { ...createAsset('xrp'), balanceValue: '0.5' },
  ]
  // The frozen array would make sorting in place throw, so this also proves that the caller's
  // array is left alone.
  expect(sortAssets(Object.freeze(assets)).map(({ code }) => code)).toEqual(['btc', 'eth', 'xrp', 'ada'])
})

describe('the store', () => {
  let body: unknown
  let sent: unknown[]

  beforeEach(() => {
    phone.reset()
    store.dispatch(clear())
    sent = []
    // Reads body when a request comes in, so a test can change the answer between two dispatches.
    answerRequests((request) => {
      sent.push(request.body)
      return { body }
    })
  })

  const answerList = (codes: string[]) => {
    body = { result: { list: codes.map((asset) => ({ asset, asset_name: asset })), count: 9 } }
  }
  const walletList = () => store.getState().assetsStore.assetsList.wallet
  // unwrap turns a rejected action into a thrown error; without it a failed load would pass
  // unnoticed.
  const load = (page: { offset?: number; search?: string } = {}) =>
    store.dispatch(fetchAssetsList({ scopes: ['wallet'], limit: 30, ...page })).unwrap()

  test('later pages are appended, the first one begins anew, a search leaves the list alone', async () => {
    answerList(['BTC', 'ETH'])
    await load()
    answerList(['ETH', 'XRP'])
    // ETH is on both pages, as happens when the order shifts between requests, and must appear
    // once.
    await load({ offset: 30 })
    expect(walletList()).toEqual(['btc', 'eth', 'xrp'])

    answerList(['SOL'])
    await load({ search: 'so' })
    expect(walletList()).toEqual(['btc', 'eth', 'xrp'])
    // The search result is missing from the list, yet its record is in the cache.
    expect(storedAsset('sol')?.name).toBe('SOL')

    // An offset of 0 counts as the first page: the answer is still SOL alone, and it replaces all
    // three codes.
    await load({ offset: 0 })
    expect(walletList()).toEqual(['sol'])
  })

  test('an asset is shown and found by its ticker', async () => {
    const matic = {
      asset: 'MATIC',
      asset_name: 'Polygon',
      ticker_name: 'POL',
      logos: { size_128: 'pol.png' },
    }
    body = { result: { list: [matic] } }
    // Has to come before the search, which can only match a ticker that the cache already knows.
    await store.dispatch(fetchAssetsBatch({ scopes: ['wallet'], assets: [{ asset: 'matic' }] })).unwrap()
    expect(storedAsset('matic')).toMatchObject({ ticker: 'POL', name: 'Polygon', logo: 'pol.png' })

    await load({ search: 'po' })
    // The user types the ticker, the server knows the code: 'po' fits POL, so 'matic' is sent.
    expect(sent.at(-1)).toEqual({ scopes: ['wallet'], limit: 30, search: 'matic' })
  })

  test('prices and descriptions are kept by code', async () => {
    body = {
      result: { items: [{ from_asset: 'ETH', to_asset: 'EUR', price: null, error: 'no_rate_error' }] },
    }
    await store.dispatch(fetchPrices({ items: [{ from_asset: 'ETH', to_asset: 'EUR' }] }))
    const price = { asset: { asset: 'BTC' }, current_price: '60000', changes: { percent_change_1d: 2 } }
    body = { result: { list: [price] } }
    // The empty request does no harm here, since the answer is fixed beforehand.
    await store.dispatch(fetchPricesBatch({ assets: [] }))
    body = { result: { asset: { asset: 'BTC', description: { contracts: [] } } } }
    await store.dispatch(fetchAssetInfo({ scopes: ['wallet'], asset: { asset: 'BTC' } }))

    // Every key is in lower case although the answers say ETH and BTC; the null price has become
    // empty text.
    expect(store.getState().assetsStore).toMatchObject({
      isLoading: false,
      pricesForUnit: { eth: { price: '', toAsset: 'EUR', error: 'no_rate_error' } },
      assetsPrices: { btc: price },
      descriptions: { btc: { contracts: [] } },
    })
  })

  test('a late answer brings no price back that was asked for again meanwhile', () => {
    const pair = (from_asset: string) => ({ from_asset, to_asset: 'EUR' })
    const both = { items: [pair('BTC'), pair('ETH')] }
    const one = { items: [pair('BTC')] }
    const priced = (price: string, { items }: typeof both) => ({
      result: { items: items.map((item) => ({ ...item, price, error: null })) },
    })
    // Request 1 asks for BTC and ETH, then request 2 for BTC alone, and 2 is answered first. When
    // 1 arrives with 60000 for both, BTC keeps the newer 80000, while ETH takes 60000 because
    // nobody asked for it again.
    store.dispatch(fetchPrices.pending('1', both))
    store.dispatch(fetchPrices.pending('2', one))
    store.dispatch(fetchPrices.fulfilled(priced('80000', one), '2', one))
    store.dispatch(fetchPrices.fulfilled(priced('60000', both), '1', both))
    expect(store.getState().assetsStore.pricesForUnit).toMatchObject({
      btc: { price: '80000' },
      eth: { price: '60000' },
    })

    const batch = { assets: [{ asset: 'BTC' }] }
    const list = (current_price: string) => ({
      list: [{ asset: { asset: 'BTC' }, current_price, changes: undefined }],
    })
    // The same rule for display prices: 4 was asked after 3, so the late answer to 3 is dropped.
    store.dispatch(fetchPricesBatch.pending('3', batch))
    store.dispatch(fetchPricesBatch.pending('4', batch))
    store.dispatch(fetchPricesBatch.fulfilled(list('80000'), '4', batch))
    store.dispatch(fetchPricesBatch.fulfilled(list('60000'), '3', batch))
    expect(store.getState().assetsStore.assetsPrices.btc?.current_price).toBe('80000')
  })

  test('prices end with the display currency that they are in', async () => {
    const prices = () => Object.keys(store.getState().assetsStore.assetsPrices)
    body = { result: { list: [{ asset: { asset: 'BTC' }, current_price: '60000', changes: {} }] } }
    await store.dispatch(fetchPricesBatch({ assets: [] }))
    store.dispatch(setDefaultCurrency('eur'))
    // Setting the currency that is already set changes nothing, so the prices stay.
    store.dispatch(setDefaultCurrency('eur'))
    expect(prices()).toEqual(['btc'])

    // The currency changes while the request is under way, so its answer is in the old one.
    // Neither the stored price nor the late one may remain.
    answerRequests(() => {
      store.dispatch(setDefaultCurrency('usd'))
      return { body }
    })
    await store.dispatch(fetchPricesBatch({ assets: [] }))
    expect(prices()).toEqual([])
  })

  test('answers without their lists are failures that leave nothing loading', async () => {
    // A result without list or items cannot be read, so each of the three requests must reject.
    body = { result: {} }
    await expect(load()).rejects.toThrow()
    await expect(store.dispatch(fetchPrices({ items: [] })).unwrap()).rejects.toThrow()
    await expect(store.dispatch(fetchPricesBatch({ assets: [] })).unwrap()).rejects.toThrow()
    const { isLoading, loadingState } = store.getState().assetsStore
    // Covers isLoading and every flag in loadingState, so one that stayed up after a failure would
    // show.
    expect([isLoading, ...Object.values(loadingState)]).not.toContain(true)
  })
})
