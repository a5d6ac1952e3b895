/** The words in which the server is asked about assets. */

export const AssetScope = {
  Wallet: 'wallet',
  Portfolio: 'portfolio',
  Exchange: 'exchange',
  Lending: 'lending',
  Site: 'site',
  Landing: 'landing',
} as const
/**
 * Type and constant share a name, so one import gives both. The type is the union of the values,
 * and the literal 'wallet' fits it as well as AssetScope.Wallet.
 */
export type AssetScope = (typeof AssetScope)[keyof typeof AssetScope]

export const AssetCategory = { Coin: 'coin', Token: 'token', Fiat: 'fiat' } as const
export type AssetCategory = (typeof AssetCategory)[keyof typeof AssetCategory]

/**
 * Keys and values are the same text here, unlike in AssetScope, whose values are in lower case.
 */
export const OrderingType = { MARKET_CAP: 'MARKET_CAP', GAIN_1D: 'GAIN_1D', LOSE_1D: 'LOSE_1D' } as const
export type OrderingType = (typeof OrderingType)[keyof typeof OrderingType]

export const HistoryInterval = {
  Value1H: '1H',
  Value1D: '1D',
  Value1W: '1W',
  Value1M: '1M',
  Value3M: '3M',
  Value6M: '6M',
  Value1Y: '1Y',
  Value2Y: '2Y',
  Value5Y: '5Y',
} as const
/**
 * Covers the values, not the keys: '1M' fits, 'Value1M' does not.
 */
export type HistoryInterval = (typeof HistoryInterval)[keyof typeof HistoryInterval]

export const EquivalentAssets = {
  USD: 'USD',
  EUR: 'EUR',
  GBP: 'GBP',
  BTC: 'BTC',
  ETH: 'ETH',
  USDT: 'USDT',
} as const
export type EquivalentAssets = (typeof EquivalentAssets)[keyof typeof EquivalentAssets]
