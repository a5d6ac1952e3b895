import { act, renderHook, waitFor } from '@testing-library/react-native'
import { router } from 'expo-router'
import type { PropsWithChildren } from 'react'
import { Provider } from 'react-redux'

import { setDefaultCurrency } from '@/core/applicationSlice'
import { answerRequests, type TestRequest } from '@/device/preview/answerRequests'
import { phone } from '@/device/preview/phone'
import { sentry } from '@/integrations/monitoring/sentry'
import { defaultFeatureFlags, setFeatureFlags } from '@/integrations/remote-config/featureFlagsSlice'
import { readAccountRecord } from '@/session/accountRecord'
import { initialize } from '@/session/authActions'
import { clear } from '@/session/authSlice'
import { launchSumSub } from '@/session/launchSumSub'
import { store } from '@/store'
import { AlertContext } from '@/ui/alerts/useAlert'
import { NotificationsContext } from '@/ui/feedback/useNotifications'
import { BottomSheetContext } from '@/ui/sheets/useBottomSheet'

import { fetchAssetsList } from './assetsActions'
import { useAssets } from './useAssets'
import { useWalletAssetsList } from './useAssetsList'
import { useAssetsQuotes } from './useAssetsQuotes'
import { useCheckCachedAssets } from './useCheckCachedAssets'
import { useCurrency } from './useCurrency'
import { useWalletBalances } from '../balances/useWalletBalances'
import { fetchConfig } from '../finance/currenciesActions'
import { fetchBalances } from '../finance/financeActions'
import type { GateConfig } from '../finance/FinanceAPI'

// Jest lifts these mocks above the imports, so the hooks already load the replaced modules.
jest.mock('expo-router', () => ({ router: { navigate: jest.fn(), replace: jest.fn() } }))
jest.mock('@/session/launchSumSub', () => ({ launchSumSub: jest.fn() }))

const showAlert = jest.fn()
const sheets = { showBottomSheet: jest.fn(), hideBottomSheet: jest.fn() }

/**
 * The contexts are given by hand, so a hook that opens a sheet or an alert reaches the mocks and
 * nothing is drawn.
 */
function wrapper({ children }: PropsWithChildren) {
  return (
    <Provider store={store}>
      <AlertContext value={{ showAlert, hideAlert: jest.fn(), isVisible: false, alertData: undefined }}>
        <NotificationsContext value={{ showNotification: jest.fn(), hideNotification: jest.fn() }}>
          <BottomSheetContext value={sheets}>{children}</BottomSheetContext>
        </NotificationsContext>
      </AlertContext>
    </Provider>
  )
}

/**
 * A gate with one network; the flag sits on the network, not on the gate itself.
 */
const network = (name: string, enabled = true): GateConfig => ({
  name,
  type: 'manual',
  network: { enabled, default: false, code: name, position: 1 },
})

/**
 * Every asset given belongs in the wallet except ada, which the wallet test uses as the one to be
 * left out. An empty list stands for an asset without gates.
 */
function configure(gates: Record<string, GateConfig[]>): void {
  const currencies = Object.fromEntries(
    Object.entries(gates).map(([code, list]) => [code, { wallets_enabled: code !== 'ada', gates: list }]),
  )
  store.dispatch(fetchConfig.fulfilled({ currencies, gates_common: {}, circle_enabled: false }, '1'))
}

/**
 * Takes values in the display currency; the amount itself is always '1'. A value under 10 is
 * marked small, so '5' is small and '100' is not.
 */
function hold(values: Record<string, string>): void {
  const balances = Object.fromEntries(
    Object.entries(values).map(([code, value]) => [
      code,
      {
        balance: '1',
        on_hold: '0',
        balance_value: value,
        on_hold_value: '0',
        balance_is_small: Number(value) < 10,
      },
    ]),
  )
  store.dispatch(fetchBalances.fulfilled({ balances }, '1'))
}

/**
 * Gives each asset a name, a logo and params, so nothing is left to fetch for it. Without an
 * offset the codes replace the wallet's list.
 */
function listAssets(...codes: string[]): void {
  const list = codes.map((asset) => ({ asset, asset_name: asset, logos: { size_128: 'logo' }, params: {} }))
  store.dispatch(fetchAssetsList.fulfilled({ list, count: 1 }, '1', { scopes: ['wallet'], limit: 500 }))
}

function signIn(verification: string): void {
  store.dispatch(initialize.fulfilled(readAccountRecord({ id: 1, verification }), '1'))
}

let requests: TestRequest[]

beforeEach(() => {
  jest.clearAllMocks()
  phone.reset()
  store.dispatch(clear())
  requests = []
  // The default answer for each test. Its count of 501 is far above the single asset listed, which
  // the test of the wallet's limit needs, and it has no items, which makes requests for unit
  // prices fail.
  answerRequests((request) => {
    requests.push(request)
    return { body: { result: { list: [{ asset: 'BTC' }], count: 501 } } }
  })
})

describe('moving an asset', () => {
  test('an unverified user gets the identity check and nothing else', async () => {
    signIn('pending')
    // Two open networks would normally bring up the choice, so its absence below is due to the
    // missing verification.
    configure({ usdt: [network('tron'), network('ethereum')] })
    const { result } = await renderHook(() => useCurrency('usdt'), { wrapper })
    await result.current.deposit()
    await result.current.withdrawal()
    // Once for the deposit and once for the withdrawal.
    expect(launchSumSub).toHaveBeenCalledTimes(2)
    for (const move of [sheets.showBottomSheet, router.navigate, router.replace]) {
      expect(move).not.toHaveBeenCalled()
    }

    // The failure must end in an alert: if it escaped from deposit, the await below would throw.
    jest.mocked(launchSumSub).mockRejectedValueOnce(new Error('no token'))
    await result.current.deposit()
    expect(showAlert).toHaveBeenCalledTimes(1)
  })

  test('with one open network there is nothing to choose', async () => {
    signIn('verified')
    // Only open networks count: lightning is closed, so bitcoin is the single choice. For eur
    // there are no gates at all, and that asks nothing either.
    configure({ btc: [network('bitcoin'), network('lightning', false)], eur: [] })
    const { result } = await renderHook(() => ({ btc: useCurrency('BTC'), eur: useCurrency('eur') }), {
      wrapper,
    })
    await result.current.btc.deposit()
    // The deposit carries the code as the hook was given it, 'BTC', while the withdrawal below
    // carries it in lower case.
    expect(router.navigate).toHaveBeenCalledWith({ pathname: '/deposit', params: { currencyCode: 'BTC' } })
    await result.current.btc.withdrawal()
    expect(router.replace).toHaveBeenCalledWith({
      pathname: '/withdraw/crypto',
      params: { currencyCode: 'btc' },
    })
    // A fiat asset takes a route of its own.
    await result.current.eur.withdrawal()
    expect(router.replace).toHaveBeenLastCalledWith({
      pathname: '/withdraw/fiat',
      params: { currencyCode: 'eur' },
    })
    expect(sheets.showBottomSheet).not.toHaveBeenCalled()
  })

  test('with several the chosen one travels along', async () => {
    signIn('verified')
    configure({ usdt: [network('tron'), network('ethereum')] })
    const { result } = await renderHook(() => useCurrency('usdt'), { wrapper })
    await result.current.withdrawal()
    // The sheet is a mock, so the test takes the arguments of its last call and plays the user's
    // choice through onSelect.
    const [kind, { networks, onSelect }] = sheets.showBottomSheet.mock.lastCall
    expect([kind, networks.length]).toEqual(['withdrawal', 2])

    onSelect(networks[1])
    expect(sheets.hideBottomSheet).toHaveBeenCalled()
    // The cast is needed because the router's own parameter type does not promise params with a
    // network.
    const [{ params }] = jest.mocked(router.replace).mock.lastCall as unknown as [
      { params: { network: string } },
    ]
    // Route parameters are text, so the network travels as JSON and is parsed before it is
    // compared.
    expect(JSON.parse(params.network)).toEqual(networks[1])
  })
})

test('the wallet lists what is worth showing, the most valuable first, and redraws only what has changed', async () => {
  // USD at 900 and ADA at 800 would lead by value, yet neither may appear: the one is fiat, the
  // other is not enabled for wallets. SOL gets no balance, so it counts as small and comes last in
  // the full list, after XRP at 5.
  configure({ btc: [], eth: [], xrp: [], usd: [], ada: [], sol: [] })
  listAssets('XRP', 'USD', 'ADA', 'BTC', 'ETH', 'SOL')
  hold({ XRP: '5', USD: '900', ADA: '800', BTC: '100', ETH: '200' })
  // Counts how often the hook runs, which is how often a component using it would be drawn.
  let draws = 0
  const { result } = await renderHook(
    () => {
      draws += 1
      return {
        larger: useWalletBalances(true).currencies,
        all: useWalletBalances(true, { includeSmallBalance: true }).currencies,
      }
    },
    { wrapper },
  )
  const codes = (list: { code: string }[]) => list.map(({ code }) => code)
  expect(codes(result.current.larger)).toEqual(['eth', 'btc'])
  expect(codes(result.current.all)).toEqual(['eth', 'btc', 'xrp', 'sol'])

  const [eth] = result.current.larger
  // The same balances in new objects: the cache has to recognise them as equal, or the count would
  // rise to 2.
  await act(() => hold({ XRP: '5', USD: '900', ADA: '800', BTC: '100', ETH: '200' }))
  expect(draws).toBe(1)
  // Only BTC is named, so ETH keeps its 200 and falls to second place behind 300.
  await act(() => hold({ BTC: '300' }))
  expect(codes(result.current.larger)).toEqual(['btc', 'eth'])
  // toBe asks for the very same object: a new place in the order must not make a new record.
  expect(result.current.larger[1]).toBe(eth)
})

test('only assets that lack something are asked for', async () => {
  // ETH is complete, while BTC gets a balance but no name or logo and so still lacks something.
  listAssets('ETH')
  hold({ BTC: '1' })
  const found = jest.fn()
  // Renders the hook afresh for each call, since the codes are fixed when it is rendered.
  const check = async (...codes: string[]) => {
    const { result } = await renderHook(() => useCheckCachedAssets(codes, { onFetchSuccess: found }), {
      wrapper,
    })
    return act(() => result.current.checkAndFetchAssets())
  }
  // Three outcomes are told apart: undefined without codes, true when all are complete, false when
  // something had to be fetched.
  expect(await check()).toBeUndefined()
  expect(await check('ETH', 'eth')).toBe(true)
  expect(requests).toEqual([])

  // ETH is left out, and the two spellings of BTC become one entry in one request.
  expect(await check('eth', 'BTC', 'btc')).toBe(false)
  expect(requests).toMatchObject([{ body: { assets: [{ asset: 'btc' }] } }])
  expect(found).toHaveBeenCalledWith(['btc'])
  answerRequests(() => ({ status: 500 }))
  expect(await check('btc')).toBe(false)
  // Still the one call from before: a failed fetch also gives false, but does not report success.
  expect(found).toHaveBeenCalledTimes(1)
})

test('a wallet with more assets than are loaded is reported', async () => {
  // The spy records the message.
  const warn = jest.spyOn(sentry, 'captureMessage')
  const { result } = await renderHook(useWalletAssetsList, { wrapper })
  expect(await act(() => result.current.fetchList())).toEqual([{ asset: 'BTC' }])
  expect(warn).toHaveBeenCalledWith(
    'Wallet assets list limit is reached. Add pagination or change limit.',
    'warning',
  )
})

test('a chart shows the prices of the interval that is chosen, however late another answer comes', async () => {
  // Holds the resolver of each request by its interval, so the test decides which answer comes
  // first.
  const answers: Record<string, () => void> = {}
  answerRequests(async ({ body }) => {
    const { interval } = body as { interval: string }
    await new Promise<void>((resolve) => (answers[interval] = resolve))
    return { body: { result: { quotes: [], current_price: interval === '1D' ? '61' : '60', current_percent_change: '2' } } }
  })
  const { result } = await renderHook(() => useAssetsQuotes('btc'), { wrapper })
  // Chosen while the request for '1M', the interval at the start, is still open.
  await act(() => result.current.setCurrentQuotesInterval('1D'))
  await waitFor(() => expect(Object.keys(answers)).toEqual(['1M', '1D']))
  await act(() => answers['1D']?.())
  await waitFor(() => expect(result.current.isLoadingQuotes).toBe(false))
  // The answer for '1M' carries 60 and comes last; the price must stay at the 61 of '1D'.
  await act(() => answers['1M']?.())
  expect(result.current.assetPrice).toEqual({ value: '61', percentChange: '2' })

  // Prices in the old currency no longer serve, so the chart loads again. Its answer is held back,
  // which keeps the loading state visible.
  await act(() => store.dispatch(setDefaultCurrency('usd')))
  expect(result.current.isLoadingQuotes).toBe(true)
  // The store is shared, and the next test expects prices in EUR.
  await act(() => store.dispatch(setDefaultCurrency('eur')))
})

test('unit prices are asked for in the display currency, where the wallet shows them', async () => {
  listAssets('BTC', 'ETH')
  const { result } = await renderHook(useAssets, { wrapper })
  // The feature is still off, so nothing is sent.
  await act(() => result.current.fetchWalletAssetsPricesForUnit())
  expect(requests).toEqual([])

  await act(() =>
    store.dispatch(setFeatureFlags({ ...defaultFeatureFlags, featureAssetPriceInWallet: true })),
  )
  await act(() => result.current.fetchWalletAssetsPricesForUnit())
  // One request covers the whole list, with codes in upper case although the store keeps them in
  // lower case.
  expect(requests.map(({ body }) => body)).toEqual([
    {
      items: [
        { from_asset: 'BTC', to_asset: 'EUR' },
        { from_asset: 'ETH', to_asset: 'EUR' },
      ],
    },
  ])
  // The same unusable answer as for the call above, which resolved: with true the failure reaches
  // the caller.
  await expect(result.current.fetchWalletAssetsPricesForUnit(true)).rejects.toThrow()
})
