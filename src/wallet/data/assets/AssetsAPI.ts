/*
 * Posts questions about assets to the server and hands back typed answers. Each method sends its
 * request through doPost and passes the answer to readResult with a reader, mostly from
 * assetRecords, so the result types follow from the readers. An answer that lacks a required
 * member, such as its list, fails instead of reaching the caller.
 */
import { BaseAPI } from '@/core/api/BaseAPI'
import { list, number, optional, readResult, record } from '@/core/api/readers'
import { config } from '@/core/config'

import {
  assetInfo,
  assetPrice,
  assetQuotes,
  describedAsset,
  pairPrice,
  type AssetCode,
  type AssetInfo,
} from './assetRecords'
import type { AssetScope, EquivalentAssets, HistoryInterval } from './assetTerms'

export type {
  AssetCode,
  AssetDescription,
  AssetInfo,
  AssetPrice,
  AssetQuotes,
} from './assetRecords'

export interface AssetsList {
  list: AssetInfo[]
  /** Assets on all pages together. */
  count: number
}

export interface PricePair {
  from_asset: string
  to_asset: string
}

export interface AssetsListRequest {
  /** Exactly one. */
  scopes: [AssetScope]
  limit: number
  /**
   * Counts assets, not pages: with a limit of 30 the second page starts at 30.
   */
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

  async fetchAssetInfo(request: { scopes: AssetScope[]; asset: AssetCode }) {
    return readResult(record({ asset: describedAsset }), await this.doPost('v1/assets/info', request))
  }

  async fetchAssetsBatch(request: AssetsBatchRequest) {
    return readResult(record({ list: list(assetInfo) }), await this.doPost('v2/assets/info/batch', request))
  }

  async fetchAssetsList(request: AssetsListRequest): Promise<AssetsList> {
    const page = readResult(
      record({ list: list(assetInfo), count: optional(number) }),
      await this.doPost('v2/assets/info/list', request),
    )
    // The order matters: a count in the page overrides the length, which serves only when the page
    // has no such member.
    return { count: page.list.length, ...page }
  }

  async fetchPrices(request: { items: PricePair[] }) {
    return readResult(record({ items: list(pairPrice) }), await this.doPost('v1/assets/prices', request))
  }

  /**
   * The request names no currency; the prices come in the display currency.
   */
  async fetchPricesBatch(request: { assets: AssetCode[] }) {
    return readResult(record({ list: list(assetPrice) }), await this.doPost('v1/assets/prices/batch', request))
  }

  /**
   * The asset is plain text here, not a record like AssetCode.
   */
  async fetchQuotes(request: { asset: string; interval: HistoryInterval }) {
    return readResult(assetQuotes, await this.doPost('v1/assets/quotes', request))
  }
}
