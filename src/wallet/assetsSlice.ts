/*
 * Keeps what the wallet knows of assets: cached records, a list for each scope, prices and
 * descriptions. Outcomes of the fetch actions and wallet events arrive as actions; what they say
 * of an asset becomes updates that updateAssets merges, and the result is assigned back as a
 * whole. The lists hold only codes, which lead to the records in that cache. Where a request has a
 * loading flag, pending raises it and either outcome lowers it. Signing out puts the initial state
 * back.
 */
import { createSlice, current, type PayloadAction } from '@reduxjs/toolkit'
import { isSameData } from '@/core/isSameData'
import { isSignedOut } from '@/session/isSignedOut'
import { balanceUpdate, configUpdate, infoUpdate, updateAssets, type Assets } from './asset'
import {
  fetchAssetInfo,
  fetchAssetsBatch,
  fetchAssetsList,
  fetchPrices,
  fetchPricesBatch,
} from './assetsActions'
import type { AssetDescription, AssetPrice } from './AssetsAPI'
import type { AssetScope } from './assetTerms'
import { balancesReceived, configReceived } from './walletEvents'

export interface UnitPrice {
  /** Decimal text; empty if there is no price. */
  price: string
  /**
   * As the server spells it, not in lower case like the keys of the maps.
   */
  toAsset: string
  error: string
}

/**
 * Partial, so a look-up may give undefined, and readers must expect an asset without an entry.
 */
type ByCode<Value> = Partial<Record<string, Value>>

/** All maps go by the asset's code in lower case. */
interface AssetsState {
  /** A request for unit prices is under way; true until the first has settled. */
  isLoading: boolean
  /** By the asset that is priced. */
  pricesForUnit: ByCode<UnitPrice>
  /**
   * One flag for the list of each scope and one for the batch of display prices; unit prices have
   * isLoading instead.
   */
  loadingState: Record<AssetScope | 'prices', boolean>
  assetsCached: Assets
  /** Prices in the display currency. */
  assetsPrices: ByCode<AssetPrice>
  /** The codes of the pages loaded so far, in the server's order. */
  assetsList: Record<AssetScope, string[]>
  descriptions: ByCode<AssetDescription>
}

/**
 * Reducers index loadingState and assetsList by scope without a check, so a new scope needs its
 * entry in both from the start.
 */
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
  assetsList: { wallet: [], portfolio: [], exchange: [], lending: [], landing: [], site: [] },
  descriptions: {},
}

const assetsSlice = createSlice({
  name: 'assets',
  initialState,
  reducers: {
    /** The balance alone, as decimal text. */
    setBalance: (state, { payload }: PayloadAction<{ code: string; balance: string }>) => {
      const { code, balance } = payload
      // current takes plain data out of the Immer draft, so updateAssets works on ordinary records
      // and not on draft proxies.
      state.assetsCached = updateAssets(current(state).assetsCached, [[code, { balance }]])
    },
  },
  extraReducers: (builder) =>
    builder
      .addCase(configReceived, (state, { payload }) => {
        const updates = Object.entries(payload.currencies).map(([code, config]) => configUpdate(code, config))
        state.assetsCached = updateAssets(current(state).assetsCached, updates)
      })
      .addCase(balancesReceived, (state, { payload }) => {
        // An answer without balances makes no updates and leaves the records as they are.
        const updates = Object.entries(payload.balances ?? {}).map(([code, record]) =>
          balanceUpdate(code, record),
        )
        state.assetsCached = updateAssets(current(state).assetsCached, updates)
      })
      .addCase(fetchAssetsList.pending, (state, { meta }) => {
        state.loadingState[meta.arg.scopes[0]] = true
      })
      .addCase(fetchAssetsList.fulfilled, (state, { payload, meta }) => {
        const { scopes, offset, search } = meta.arg
        const [scope] = scopes
        const { assetsCached, assetsList } = current(state)
        state.assetsCached = updateAssets(assetsCached, payload.list.map(infoUpdate))
        // Stands before the early return below; after it, a search would leave its scope loading.
        state.loadingState[scope] = false
        // What a search has found belongs to the one who searched, not to the list that other screens show.
        if (search) return
        const page = payload.list.map(({ asset }) => asset.toLowerCase())
        // Offset 0 or none begins the list anew, any other appends. The Set drops repeats and
        // keeps the first place: ['btc', 'eth'] and a page of ETH and XRP give ['btc', 'eth',
        // 'xrp'].
        const codes = [...new Set([...(offset ? assetsList[scope] : []), ...page])]
        // Equal codes keep the old array, so whoever compares by reference sees no change.
        if (!isSameData(codes, assetsList[scope])) state.assetsList[scope] = codes
      })
      .addCase(fetchAssetsList.rejected, (state, { meta }) => {
        state.loadingState[meta.arg.scopes[0]] = false
      })
      .addCase(fetchAssetsBatch.fulfilled, (state, { payload }) => {
        // Fills the cache only: no list gains a code.
        state.assetsCached = updateAssets(current(state).assetsCached, payload.list.map(infoUpdate))
      })
      .addCase(fetchAssetInfo.fulfilled, (state, { payload }) => {
        const { asset, description } = payload.asset
        // An answer without a description keeps the one stored before.
        if (description) state.descriptions[asset.toLowerCase()] = description
      })
      .addCase(fetchPrices.pending, (state) => {
        state.isLoading = true
      })
      .addCase(fetchPrices.fulfilled, (state, { payload }) => {
        // Entries go by the priced asset alone, so a price in another currency replaces the former
        // one. ETH to EUR with a null price and the error 'no_rate_error' is kept under eth with
        // the price ''.
        for (const { from_asset, to_asset, price, error } of payload.result.items) {
          state.pricesForUnit[from_asset.toLowerCase()] = {
            price: price ?? '',
            toAsset: to_asset,
            error: error ?? '',
          }
        }
        state.isLoading = false
      })
      .addCase(fetchPrices.rejected, (state) => {
        // Prices from earlier answers stay.
        state.isLoading = false
      })
      .addCase(fetchPricesBatch.pending, (state) => {
        state.loadingState.prices = true
      })
      .addCase(fetchPricesBatch.fulfilled, (state, { payload }) => {
        const known = current(state).assetsPrices
        for (const price of payload.list) {
          const code = price.asset.asset.toLowerCase()
          if (!isSameData(price, known[code])) state.assetsPrices[code] = price
        }
        state.loadingState.prices = false
      })
      .addCase(fetchPricesBatch.rejected, (state) => {
        state.loadingState.prices = false
      })
      .addMatcher(isSignedOut, () => initialState),
})

export const { setBalance } = assetsSlice.actions
export const assetsReducer = assetsSlice.reducer
