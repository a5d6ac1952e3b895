import { toDecimal } from '@/core/decimal'
import { isDollarCoin } from '@/exchange/quote/pairs'
import type { Asset } from '@/wallet/data/assets/asset'
import type { EquivalentAssets } from '@/wallet/data/assets/assetTerms'
import { sortAssets } from '@/wallet/data/assets/sortAssets'

/** In what the change of the day is told, by quote asset. */
export const EQUIVALENT_BY_QUOTE = {
  eur: 'EUR',
  usdc: 'USD',
  usdt: 'USDT',
} as const satisfies Record<string, EquivalentAssets>

/** Codes in lower case. */
export interface PairDefinition {
  from: string
  to: keyof typeof EQUIVALENT_BY_QUOTE
}

export const pairKey = ({ from, to }: PairDefinition): string => `${from}/${to}`

const fallbacks: PairDefinition[] = [
  { from: 'btc', to: 'eur' },
  { from: 'eur', to: 'usdc' },
  { from: 'eur', to: 'usdt' },
]

function makesPair(source: Asset, quote: Asset): boolean {
  return (
    source.code !== quote.code &&
    !(source.isFiat && quote.isFiat) &&
    !(isDollarCoin(source) && isDollarCoin(quote))
  )
}

/** One pair for each quote asset, from the user's largest holdings; a single holding stands for all three. */
export function buildPairDefinitions(assets: readonly Asset[]): PairDefinition[] {
  const held = sortAssets(assets.filter(({ balanceValue }) => toDecimal(balanceValue).greaterThan(0)))
  return fallbacks.map((fallback, index) => {
    const source = held[held.length === 1 ? 0 : index]
    const quote = assets.find(({ code }) => code === fallback.to)
    return source && quote && makesPair(source, quote) ? { from: source.code, to: fallback.to } : fallback
  })
}
