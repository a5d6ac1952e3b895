import { toDecimal } from '@/core/decimal'

import type { Asset } from './asset'

/** The most valuable first, equal ones by their code. Gives a new list: those of the store are never changed. */
export function sortAssets(assets: readonly Asset[]): Asset[] {
  return assets
    .map((asset) => ({ asset, value: toDecimal(asset.balanceValue) }))
    .sort((one, other) => other.value.cmp(one.value) || (one.asset.code < other.asset.code ? -1 : 1))
    .map(({ asset }) => asset)
}
