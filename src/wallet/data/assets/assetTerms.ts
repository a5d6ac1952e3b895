/** The words in which the server is asked about assets. */

/** The lists that it keeps. */
export const assetScopes = ['wallet', 'portfolio', 'exchange', 'lending', 'site', 'landing'] as const
export type AssetScope = (typeof assetScopes)[number]

/** How far back a price chart reaches. */
export type HistoryInterval = '1H' | '1D' | '1W' | '1M' | '3M' | '6M' | '1Y' | '2Y' | '5Y'

/** What changes in price can be told in. */
export type EquivalentAssets = 'USD' | 'EUR' | 'GBP' | 'BTC' | 'ETH' | 'USDT'
