import { toDecimal } from '@/core/decimal'

import { getBestRate, monthsOf } from '../data/savings/savingsAssets'
import type { FixedTariff } from '../data/savings/savingsRecords'

export interface FixedChoices {
  /** The regular ones, the shortest first. */
  periods: FixedTariff[]
  offers: FixedTariff[]
  /** The chosen one while it is on offer, else the shortest period. */
  selected: FixedTariff | undefined
}

/** The fixed terms that there are for a currency. */
export function fixedChoices(
  currency: string | undefined,
  regular: FixedTariff[],
  individual: FixedTariff[],
  chosenId: string | undefined,
): FixedChoices {
  const ofCurrency = (tariff: FixedTariff) => tariff.currency.toLowerCase() === currency?.toLowerCase()
  const periods = regular.filter(ofCurrency).sort((a, b) => monthsOf(a) - monthsOf(b))
  const offers = individual.filter(ofCurrency)
  return {
    periods,
    offers,
    selected: [...offers, ...periods].find(({ id }) => id === chosenId) ?? periods[0],
  }
}

export const isOnPromotion = ({ apr, old_apr }: FixedTariff): boolean =>
  old_apr !== undefined && toDecimal(apr).greaterThan(old_apr)

/** The rate that the route names goes into our own words, so it has to be one that is on offer. */
export function promoRate(
  routeRate: string | undefined,
  flexibleRate: string | undefined,
  periods: FixedTariff[],
): string {
  const offered = [flexibleRate, ...periods.map(({ apr }) => apr)].map((rate) => toDecimal(rate).toFixed())
  return routeRate && offered.includes(routeRate)
    ? routeRate
    : getBestRate({ flexTariff: null, fixedTariffs: periods })
}
