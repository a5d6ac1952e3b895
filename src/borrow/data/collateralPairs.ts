import type { Money } from '@/core/api/readers'
import { toDecimal } from '@/core/decimal'
import type { Asset } from '@/wallet/data/assets/asset'

import type { CollateralEntry, CollateralLtv } from './creditLineRecords'

export interface CollateralAssetPair {
  collateralData: CollateralEntry
  assetData: Asset | undefined
}

/** "chosen": in the proposal already; "unchosen": offered for it. */
export type CollateralType = 'chosen' | 'unchosen'

function findByCode(assets: readonly Asset[], anyCase: string): Asset | undefined {
  return assets.find(({ code }) => code === anyCase.toLowerCase())
}

/** There are no pairs before the assets have arrived. */
export function pairCollateral(
  entries: readonly CollateralEntry[] | undefined,
  assets: readonly Asset[],
): CollateralAssetPair[] {
  if (!entries || assets.length === 0) return []
  return entries.map((entry) => ({ collateralData: entry, assetData: findByCode(assets, entry.value.asset) }))
}

/** An estimate offers assets without amounts. */
export function pairOffers(offers: readonly CollateralLtv[] | undefined, assets: readonly Asset[]) {
  const entries = offers?.map(({ asset, ltv }) => ({
    value: { asset, amount: findByCode(assets, asset)?.balance || '0' },
    equivalent: { asset, amount: '0' },
    ltv,
  }))
  return pairCollateral(entries, assets)
}

/** The chosen collateral as a request names it. */
export function collateralList(chosen: readonly CollateralEntry[]): Money[] {
  return chosen.map(({ value }) => ({
    asset: value.asset.toUpperCase(),
    amount: value.amount,
  }))
}

/** An offered asset adds to what is chosen of it; the amount for a chosen one replaces it, and "0" removes it. */
export function mergeCollateral(chosen: readonly Money[], answer: Money, type: CollateralType): Money[] {
  const asset = answer.asset.toUpperCase()
  const known = chosen.find((entry) => entry.asset === asset)
  const isZero = answer.amount === '0'

  if (!known) return isZero ? [...chosen] : [...chosen, { asset, amount: answer.amount }]
  if (type === 'chosen' && isZero) return chosen.filter((entry) => entry !== known)

  const amount =
    type === 'chosen' ? answer.amount : toDecimal(known.amount).plus(toDecimal(answer.amount)).toFixed()
  return chosen.map((entry) => (entry === known ? { asset, amount } : entry))
}
