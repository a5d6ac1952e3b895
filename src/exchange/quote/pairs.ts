import type { Asset } from '@/wallet/data/assets/asset'

import type { Pair } from './quoteForm'

interface RoutePairSource {
  from?: string
  to?: string
  currentFrom: string
  currentTo: string
  /** What may take the place of an asset that would stand on both sides. */
  assetCodes: readonly string[]
}

/** The pair that a route asks for, completed by the current one; null if it asks for none. */
export function resolveExchangeRoutePair({
  from,
  to,
  currentFrom,
  currentTo,
  assetCodes,
}: RoutePairSource): Pair | null {
  if (!from && !to) return null
  const pair = { from: (from || currentFrom).toLowerCase(), to: (to || currentTo).toLowerCase() }
  if (pair.from !== pair.to) return pair

  const other = assetCodes.find((code) => code !== pair.from)
  return from
    ? { ...pair, to: other ?? (pair.from === 'eth' ? 'usdt' : 'eth') }
    : { ...pair, from: other ?? (pair.to === 'usdc' ? 'eth' : 'usdc') }
}

type PairedAsset = Pick<Asset, 'code' | 'isFiat'>

export const isDollarCoin = ({ code }: Pick<PairedAsset, 'code'>) => code === 'usdt' || code === 'usdc'

/** Whether a picker offers an asset, given the one on the other side. */
export function canPair(candidate: PairedAsset, other: PairedAsset | undefined): boolean {
  if (!other) return true
  const alike = (candidate.isFiat && other.isFiat) || (isDollarCoin(candidate) && isDollarCoin(other))
  return !alike && candidate.code !== other.code
}
