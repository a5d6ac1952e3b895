import { apiActions } from '@/core/state'
import { registerAssetTicker, resolveAssetSearchQuery } from '@/core/text/assetTicker'

import {
  AssetsAPI,
  type AssetCode,
  type AssetInfo,
  type AssetsBatchRequest,
  type AssetsList,
  type AssetsListRequest,
  type PricePair,
} from './AssetsAPI'
import type { AssetScope, HistoryInterval } from './assetTerms'

const assetsAction = apiActions((dispatch) => AssetsAPI.open(dispatch), 'assets/')

/** The tickers of an answer are known to every label before its assets reach the store. */
function withTickers<Answer extends { list: AssetInfo[] }>(answer: Answer): Answer {
  for (const { asset, ticker_name } of answer.list) registerAssetTicker(asset, ticker_name ?? '')
  return answer
}

export const fetchAssetInfo = assetsAction(
  'fetchAssetInfo',
  (api, request: { scopes: AssetScope[]; asset: AssetCode }) => api.fetchAssetInfo(request),
)

export const fetchAssetsBatch = assetsAction('fetchAssetsBatch', async (api, request: AssetsBatchRequest) =>
  withTickers(await api.fetchAssetsBatch(request)),
)

/** One page of a scope's assets. */
export const fetchAssetsList = assetsAction(
  'fetchAssetsList',
  async (api, { search, ...request }: AssetsListRequest): Promise<AssetsList> =>
    withTickers(
      await api.fetchAssetsList({
        ...request,
        ...(search ? { search: resolveAssetSearchQuery(search) } : undefined),
      }),
    ),
)

/** What one unit of each first asset costs in the second. */
export const fetchPrices = assetsAction('fetchPrices', async (api, request: { items: PricePair[] }) => ({
  result: await api.fetchPrices(request),
}))

/** Prices in the display currency, with the change of the day. */
export const fetchPricesBatch = assetsAction(
  'fetchPricesBatch',
  async (api, request: { assets: AssetCode[] }, { getState }) => {
    const currency = getState().assetsStore.pricesCurrency
    const answer = await api.fetchPricesBatch(request)
    // It comes without its currency, which may have been changed meanwhile.
    const isCurrent = currency === null || currency === getState().assetsStore.pricesCurrency
    return isCurrent ? answer : { list: [] }
  },
)

export const fetchQuotes = assetsAction(
  'fetchQuotes',
  (api, request: { asset: string; interval: HistoryInterval }) => api.fetchQuotes(request),
)
