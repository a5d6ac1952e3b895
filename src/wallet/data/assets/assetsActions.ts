import { requiredList, requiredPart } from '@/core/api/requiredPart'
import { registerAssetTicker, resolveAssetSearchQuery } from '@/core/assetTicker'
import { createAppThunk, type ThunkTools } from '@/core/state'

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

function assetsAction<Request, Result>(
  type: string,
  run: (api: AssetsAPI, request: Request, tools: ThunkTools) => Promise<Result>,
) {
  return createAppThunk<Result, Request>(`assets/${type}`, async (request, tools) =>
    run(await AssetsAPI.open(tools.dispatch), request, tools),
  )
}

/** The assets of an answer. Their tickers are known to every label before the assets reach the store. */
function readAssets(list: AssetInfo[] | undefined): AssetInfo[] {
  const assets = requiredList(list).filter(({ asset }) => asset)
  for (const { asset, ticker_name } of assets) registerAssetTicker(asset, ticker_name ?? '')
  return assets
}

export const fetchAssetInfo = assetsAction(
  'fetchAssetInfo',
  async (api, request: { scopes: AssetScope[]; asset: AssetCode }) => {
    const { result } = await api.fetchAssetInfo(request)
    return { asset: requiredPart(result?.asset) }
  },
)

export const fetchAssetsBatch = assetsAction('fetchAssetsBatch', async (api, request: AssetsBatchRequest) => {
  const { result } = await api.fetchAssetsBatch(request)
  return { list: readAssets(result?.list) }
})

/** One page of a scope's assets. */
export const fetchAssetsList = assetsAction(
  'fetchAssetsList',
  async (api, { search, ...request }: AssetsListRequest): Promise<AssetsList> => {
    const { result } = await api.fetchAssetsList({
      ...request,
      ...(search ? { search: resolveAssetSearchQuery(search) } : undefined),
    })
    const list = readAssets(result?.list)
    return { list, count: result?.count ?? list.length }
  },
)

/** What one unit of each first asset costs in the second. */
export const fetchPrices = assetsAction('fetchPrices', async (api, request: { items: PricePair[] }) => {
  const { result } = await api.fetchPrices(request)
  return { result: { items: requiredList(result?.items) } }
})

/** Prices in the display currency, with the change of the day. */
export const fetchPricesBatch = assetsAction(
  'fetchPricesBatch',
  async (api, request: { assets: AssetCode[] }) => {
    const { result } = await api.fetchPricesBatch(request)
    return { list: requiredList(result?.list).filter(({ asset }) => asset?.asset) }
  },
)

export const fetchQuotes = assetsAction(
  'fetchQuotes',
  async (api, request: { asset: string; interval: HistoryInterval }) => {
    const { result } = await api.fetchQuotes(request)
    return requiredPart(result)
  },
)
