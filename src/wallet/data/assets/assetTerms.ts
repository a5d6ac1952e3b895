/** The words in which the server is asked about assets. */

/** The lists that it keeps. */
export type AssetScope = 'wallet' | 'portfolio' | 'exchange' | 'lending' | 'site' | 'landing'

/** How far back a price chart reaches. */
export type HistoryInterval = '1H' | '1D' | '1W' | '1M' | '3M' | '6M' | '1Y' | '2Y' | '5Y'

/** What changes in price can be told in. */
export type EquivalentAssets = 'USD' | 'EUR' | 'GBP' | 'BTC' | 'ETH' | 'USDT'
