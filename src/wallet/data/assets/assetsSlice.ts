/*
 * Keeps what the wallet knows of its assets: their records, their prices and the order of the list
 * in each scope. It defines no actions of its own but answers to the asset requests, to
 * configuration and balances from the finance side, and to a change of the display currency.
 * Configuration, balances and loaded pages are merged into `assetsCached` by `updateAssets`, while
 * the lists hold codes alone, so that one record serves several screens. A price request is
 * entered with `ask` when it starts, and its answer counts only if `isNews` agrees.
 */
import { createSlice, current } from '@reduxjs/toolkit'

import { setDefaultCurrency } from '@/core/applicationSlice'
import { isSameData } from '@/core/isSameData'
import { ask, isNews, type AwaitedAnswers } from '@/core/requestStates'

import { balanceUpdate, configUpdate, findAsset, infoUpdate, updateAssets, type Assets, type AssetUpdate } from './asset'
import {
  fetchAssetInfo,
  fetchAssetsBatch,
  fetchAssetsList,
  fetchPrices,
  fetchPricesBatch,
} from './assetsActions'
import type { AssetDescription, AssetPrice } from './AssetsAPI'
import type { AssetScope } from './assetTerms'
import type { WalletBalances } from '../balances/walletSummary'
import { fetchConfig, fetchCurrencyConfig } from '../finance/currenciesActions'
import { balancesRestored, fetchBalance, fetchBalances } from '../finance/financeActions'
import type { FinanceConfig } from '../finance/FinanceAPI'

export interface UnitPrice {
  /** Decimal text; empty if there is no price. */
  price: string
  /**
   * As the server wrote it: unlike the keys of the maps, this code is not put into lower case.
   */
  toAsset: string
  error: string
}

type ByCode<Value> = Partial<Record<string, Value>>

/** All maps go by the asset's code in lower case. */
interface AssetsState extends AwaitedAnswers {
  /** A request for unit prices is under way; true until the first has settled. */
  isLoading: boolean
  /** By the asset that is priced. */
  pricesForUnit: ByCode<UnitPrice>
  /**
   * One flag for the list of each scope, and `prices` for the batch in the display currency. Unit
   * prices have `isLoading` instead.
   */
  loadingState: Record<AssetScope | 'prices', boolean>
  assetsCached: Assets
  /** Prices in the display currency. */
  assetsPrices: ByCode<AssetPrice>
  /** Which currency that is; null until it has been told. */
  pricesCurrency: string | null
  /** The codes of the pages loaded so far, in the server's order. */
  assetsList: Record<AssetScope, string[]>
  descriptions: ByCode<AssetDescription>
}

const initialState: AssetsState = {
  isLoading: true,
  pricesForUnit: {},
  loadingState: {
    wallet: false,
    portfolio: false,
    exchange: false,
    lending: false,
    landing: false,
    site: false,
    prices: false,
  },
  assetsCached: {},
  assetsPrices: {},
  pricesCurrency: null,
  assetsList: { wallet: [], portfolio: [], exchange: [], lending: [], landing: [], site: [] },
  descriptions: {},
  awaited: {},
}

function withConfig(assets: Assets, currencies: FinanceConfig['currencies']): Assets {
  return updateAssets(
    assets,
    Object.entries(currencies).map(([code, config]) => configUpdate(code, config)),
  )
}

/**
 * Only a balance that is still unknown, an empty text, becomes '0.00'. One that is known, say
 * '0.25', stays when the summary leaves its asset out.
 */
function withBalances(assets: Assets, { balances = {}, listsAll = false }: WalletBalances): Assets {
  // What a whole summary does not name, the user does not hold.
  const unknown = listsAll ? Object.keys(assets).filter((code) => assets[code]?.balance === '') : []
  // `balanceUpdate` also gets the record from before this update, so an entry that cannot be read
  // can be judged by the balance held until now.
  return updateAssets(assets, [
    ...unknown.map((code): AssetUpdate => [code, { balance: '0.00' }]),
    ...Object.entries(balances).map(([code, record]) => balanceUpdate(code, record, findAsset(assets, code))),
  ])
}

const assetsSlice = createSlice({
  name: 'assets',
  initialState,
  reducers: {},
  extraReducers: (builder) =>
    builder
      .addCase(fetchConfig.fulfilled, (state, { payload }) => {
        // `current` gives the plain records behind the Immer draft. The helpers can then compare
        // and hand back the very same objects, and what has not changed keeps its identity.
        state.assetsCached = withConfig(current(state).assetsCached, payload.currencies)
      })
      .addCase(fetchCurrencyConfig.fulfilled, (state, { payload, meta }) => {
        // The answer does not name its currency; the code is the argument of the request, so 'btc'
        // gives `{ btc: payload }`.
        state.assetsCached = withConfig(current(state).assetsCached, { [meta.arg]: payload })
      })
      .addCase(fetchBalances.fulfilled, (state, { payload }) => {
        state.assetsCached = withBalances(current(state).assetsCached, payload)
      })
      .addCase(balancesRestored, (state, { payload }) => {
        // The configuration goes first: `withBalances` searches the records that exist by then for
        // unknown balances and for the earlier record of each asset.
        const configured = withConfig(current(state).assetsCached, payload.currencies)
        state.assetsCached = withBalances(configured, payload)
      })
      .addCase(fetchBalance.fulfilled, (state, { payload: balance, meta }) => {
        if (balance === null) return
        // Only the balance is replaced. The value in the display currency stays as the last
        // summary told it.
        state.assetsCached = updateAssets(current(state).assetsCached, [[meta.arg, { balance }]])
      })
      .addCase(fetchAssetsList.pending, (state, { meta }) => {
        state.loadingState[meta.arg.scopes[0]] = true
      })
      .addCase(fetchAssetsList.fulfilled, (state, { payload, meta }) => {
        const { scopes, offset, search } = meta.arg
        const [scope] = scopes
        const { assetsCached, assetsList } = current(state)
        state.assetsCached = updateAssets(assetsCached, payload.list.map(infoUpdate))
        // Cleared before the search is sorted out, because a search has set this flag as well.
        state.loadingState[scope] = false
        // What a search has found belongs to the one who searched, not to the list that other screens show.
        if (search) return
        const page = payload.list.map(({ asset }) => asset.toLowerCase())
        // Without an offset the page replaces the list. With one it is appended, and a code that
        // has moved between pages keeps its first place: ['btc', 'eth'] and then ['eth', 'eur']
        // give ['btc', 'eth', 'eur'].
        const codes = [...new Set([...(offset ? assetsList[scope] : []), ...page])]
        // An equal list keeps its old array, so selectors that depend on it need not compute
        // again.
        if (!isSameData(codes, assetsList[scope])) state.assetsList[scope] = codes
      })
      .addCase(fetchAssetsList.rejected, (state, { meta }) => {
        state.loadingState[meta.arg.scopes[0]] = false
      })
      .addCase(fetchAssetsBatch.fulfilled, (state, { payload }) => {
        state.assetsCached = updateAssets(current(state).assetsCached, payload.list.map(infoUpdate))
      })
      .addCase(fetchAssetInfo.fulfilled, (state, { payload }) => {
        const { asset, description } = payload.asset
        if (description) state.descriptions[asset.toLowerCase()] = description
      })
      .addCase(fetchPrices.pending, (state, { meta }) => {
        state.isLoading = true
        // Entered asset by asset, so that one answer can be outdated for one asset and still count
        // for another.
        for (const { from_asset } of meta.arg.items) ask(state, from_asset.toLowerCase(), meta)
      })
      .addCase(fetchPrices.fulfilled, (state, { payload, meta }) => {
        for (const { from_asset, to_asset, price, error } of payload.result.items) {
          const code = from_asset.toLowerCase()
          if (!isNews(state, code, meta)) continue
          state.pricesForUnit[code] = {
            price: price ?? '',
            toAsset: to_asset,
            error: error ?? '',
          }
        }
        state.isLoading = false
      })
      .addCase(fetchPrices.rejected, (state) => {
        state.isLoading = false
      })
      // Prices come without their currency: those of a former one would be shown with the new one's sign.
      .addCase(setDefaultCurrency, (state, { payload }) => {
        // The first currency to be told, when `pricesCurrency` is null, keeps the prices; going
        // from 'eur' to 'usd' empties them.
        if ((state.pricesCurrency ?? payload) !== payload) state.assetsPrices = {}
        state.pricesCurrency = payload
      })
      .addCase(fetchPricesBatch.pending, (state, { meta }) => {
        state.loadingState.prices = true
        ask(state, 'batch', meta)
      })
      .addCase(fetchPricesBatch.fulfilled, (state, { payload, meta }) => {
        state.loadingState.prices = false
        // The loading has ended either way, but an outdated answer changes no price.
        if (!isNews(state, 'batch', meta)) return
        const known = current(state).assetsPrices
        for (const price of payload.list) {
          const code = price.asset.asset.toLowerCase()
          // Assets that the answer does not name keep their price, and an equal price keeps its
          // record.
          if (!isSameData(price, known[code])) state.assetsPrices[code] = price
        }
      })
      .addCase(fetchPricesBatch.rejected, (state) => {
        state.loadingState.prices = false
      }),
})

export const assetsReducer = assetsSlice.reducer
