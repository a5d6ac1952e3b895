import { BaseAPI } from '@/core/api/BaseAPI'
import { config } from '@/core/config'
import type { Money } from '@/exchange/data/ExchangeAPI'

import type { AssetScope, EquivalentAssets, HistoryInterval } from './assetTerms'

export interface AssetCode {
  asset: string
}

/** An asset as the server describes it; members but the code may be missing. */
export interface AssetInfo extends AssetCode {
  asset_name?: string
  ticker_name?: string
  logos?: { size_128?: string }
  params?: Record<string, unknown>
  scopes?: AssetScope[]
  /** Only in answers to a request that names an equivalent. */
  changes?: { percent_change_1d: number | null }
}

export interface AssetContract {
  platform_name: string
  contract_address: string
  platform_logo: string
}

export interface AssetDescription {
  market_data?: { market_cap: Money; circulating_supply: Money; total_supply: Money }
  contracts?: AssetContract[]
}

export interface AssetsList {
  list: AssetInfo[]
  /** Assets on all pages together. */
  count: number
}

export interface PricePair {
  from_asset: string
  to_asset: string
}

export interface PairPrice extends PricePair {
  price?: string | null
  error?: string | null
}

/** Price of one unit in the display currency. */
export interface AssetPrice {
  asset: AssetCode
  current_price?: string | null
  changes?: { percent_change_1d: number | null }
}

export interface AssetQuotes {
  quotes: { at: string; price: string }[]
  current_price: string
  current_percent_change: string
}

export interface AssetsListRequest {
  /** Exactly one. */
  scopes: [AssetScope]
  limit: number
  offset?: number
  search?: string
}

export interface AssetsBatchRequest {
  scopes: AssetScope[]
  assets: AssetCode[]
  /** The changes of the day are told in it. */
  equivalent?: EquivalentAssets
}

/** Requests about assets. None of them ends a session. */
export class AssetsAPI extends BaseAPI {
  get base() {
    return `${config().baseURL}/product/application/assets`
  }

  fetchAssetInfo(request: { scopes: AssetScope[]; asset: AssetCode }) {
    return this.doPost<{ result?: { asset?: AssetInfo & { description?: AssetDescription } } }>(
      'v1/assets/info',
      request,
    )
  }

  fetchAssetsBatch(request: AssetsBatchRequest) {
    return this.doPost<{ result?: { list?: AssetInfo[] } }>('v2/assets/info/batch', request)
  }

  fetchAssetsList(request: AssetsListRequest) {
    return this.doPost<{ result?: { list?: AssetInfo[]; count?: number } }>('v2/assets/info/list', request)
  }

  fetchPrices(request: { items: PricePair[] }) {
    return this.doPost<{ result?: { items?: PairPrice[] } }>('v1/assets/prices', request)
  }

  fetchPricesBatch(request: { assets: AssetCode[] }) {
    return this.doPost<{ result?: { list?: AssetPrice[] } }>('v1/assets/prices/batch', request)
  }

  fetchQuotes(request: { asset: string; interval: HistoryInterval }) {
    return this.doPost<{ result?: AssetQuotes }>('v1/assets/quotes', request)
  }
}
