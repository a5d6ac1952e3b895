import { decimal, dictionary, filledText, list, nullable, number, oneOf, optional, orElse, present, record, text, textOrEmpty, time, type Read } from '@/core/api/readers'

import { assetScopes } from './assetTerms'

const assetCode = record({ asset: filledText })
export type AssetCode = Read<typeof assetCode>

const changes = optional(record({ percent_change_1d: nullable(number) }))

const infoMembers = {
  asset: filledText,
  asset_name: optional(text),
  ticker_name: optional(text),
  logos: optional(record({ size_128: optional(text) })),
  params: optional(dictionary<unknown>(present)),
  scopes: optional(list(oneOf(assetScopes))),
  /** Only in answers to a request that names an equivalent. */
  changes,
}

/** An asset as the server describes it; members but the code may be missing. */
export const assetInfo = record(infoMembers)
export type AssetInfo = Read<typeof assetInfo>

const assetContract = record({
  platform_name: filledText,
  contract_address: filledText,
  platform_logo: textOrEmpty,
})

/** What the server cannot tell is the empty text. */
const marketFigure = record({ asset: textOrEmpty, amount: orElse(decimal, '') })

const assetDescription = record({
  market_data: optional(
    record({ market_cap: marketFigure, circulating_supply: marketFigure, total_supply: marketFigure }),
  ),
  contracts: optional(list(assetContract)),
})
export type AssetDescription = Read<typeof assetDescription>

export const describedAsset = record({ ...infoMembers, description: optional(assetDescription) })

export const pairPrice = record({
  from_asset: filledText,
  to_asset: filledText,
  price: nullable(decimal),
  error: nullable(text),
})

/** Price of one unit in the display currency. */
export const assetPrice = record({ asset: assetCode, current_price: optional(decimal), changes })
export type AssetPrice = Read<typeof assetPrice>

export const assetQuotes = record({
  quotes: list(record({ at: time, price: decimal })),
  current_price: decimal,
  current_percent_change: decimal,
})
export type AssetQuotes = Read<typeof assetQuotes>
