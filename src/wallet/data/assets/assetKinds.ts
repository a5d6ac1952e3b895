export type AssetType = 'crypto' | 'fiat' | 'stable-coin'

const fiat = ['eur', 'gbp', 'usd']
const stableCoins = ['usdc', 'usdt', 'paxg']

const ownDecimals = new Map([
  ['ada', 6],
  ['ont', 0],
  ['eos', 4],
  ['xrp', 6],
  ['xlm', 7],
  ['trx', 6],
])

/** Takes the code in lower case, like the whole asset cache. */
export const isFiatAsset = (code: string): boolean => fiat.includes(code)
export const isStableCoinAsset = (code: string): boolean => stableCoins.includes(code)

export function assetType(code: string): AssetType {
  if (isFiatAsset(code)) return 'fiat'
  return isStableCoinAsset(code) ? 'stable-coin' : 'crypto'
}

/** How many decimals an amount of the asset is entered and shown with. */
export function getDecimalDigits(anyCase: string | null | undefined): number {
  const code = (anyCase ?? '').toLowerCase()
  return ownDecimals.get(code) ?? (assetType(code) === 'crypto' ? 8 : 2)
}

/** What an asset's addresses take besides the address itself. */
export type ExtraField = 'tag' | 'memo'

export function extraField(code: string | undefined): ExtraField | undefined {
  if (code === 'xrp') return 'tag'
  return code === 'eos' || code === 'xlm' ? 'memo' : undefined
}
