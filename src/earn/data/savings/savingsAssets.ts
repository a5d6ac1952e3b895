import { toDecimal } from '@/core/decimal'
import { formatDisjunctionList } from '@/ui/format/formatList'

import type { FixedTariff, FlexTariff } from './savingsRecords'

/** An asset with all the regular ways to save in it. */
export interface CombinedSavingsAsset {
  currency: string
  flexTariff: FlexTariff | null
  fixedTariffs: FixedTariff[]
}

/** Assets with a flexible tariff come first; otherwise the server's order holds. */
export function combineSavingsAssets(
  flexTariffs: FlexTariff[],
  fixedTariffs: FixedTariff[],
): CombinedSavingsAsset[] {
  const currencies = new Set([...flexTariffs, ...fixedTariffs].map(({ currency }) => currency))
  return [...currencies].map((currency) => ({
    currency,
    flexTariff: flexTariffs.filter((tariff) => tariff.currency === currency).at(-1) ?? null,
    fixedTariffs: fixedTariffs.filter((tariff) => tariff.currency === currency),
  }))
}

/** The highest rate on offer, flexible or fixed. */
export function getBestRate({ flexTariff, fixedTariffs }: Omit<CombinedSavingsAsset, 'currency'>): string {
  return [flexTariff?.apy, ...fixedTariffs.map(({ apr }) => apr)]
    .map((rate) => toDecimal(rate))
    .reduce((best, rate) => (rate.greaterThan(best) ? rate : best), toDecimal(0))
    .toFixed()
}

export const monthsOf = ({ period }: Pick<FixedTariff, 'period'>): number =>
  Number.parseInt(period.slice(1), 10)

/** "1, 3, or 12" */
export function getFixedTermsLabel(tariffs: readonly Pick<FixedTariff, 'period'>[], locale: string): string {
  const months = [...new Set(tariffs.map(monthsOf))].filter(Number.isFinite).sort((a, b) => a - b)
  return formatDisjunctionList(months, locale)
}
