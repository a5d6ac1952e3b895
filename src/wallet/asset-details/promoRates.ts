import { toDecimal } from '@/core/decimal'

type Percent = string | null | undefined

interface LoanTerms {
  collateral: readonly { asset: string }[]
  apr_tiers: readonly { apr_percent?: Percent }[]
}

/** The lowest rate of a loan, if the asset can secure one. Takes the code in upper case. */
export function loanRate(code: string, terms: LoanTerms | null): string | undefined {
  if (!terms?.collateral.some(({ asset }) => asset.toUpperCase() === code)) return undefined
  let lowest: string | undefined
  for (const { apr_percent: rate } of terms.apr_tiers) {
    if (rate && toDecimal(rate).greaterThan(0) && (!lowest || toDecimal(rate).lessThan(lowest))) lowest = rate
  }
  return lowest
}

export interface EarnTerms {
  flexible: readonly { currency: string; apy?: Percent }[]
  fixed: readonly { currency: string; apr?: Percent }[]
  staking: readonly { asset: string; apy?: Percent }[]
}

export interface EarnRate {
  value: string
  kind: 'apy' | 'apr'
}

/** The highest rate that the asset can earn; of equal ones flexible before fixed before staking. */
export function earnRate(code: string, { flexible, fixed, staking }: EarnTerms): EarnRate | undefined {
  const offers: (readonly [Percent, EarnRate['kind']])[] = [
    [flexible.find(({ currency }) => currency === code)?.apy, 'apy'],
    ...fixed.filter(({ currency }) => currency === code).map(({ apr }) => [apr, 'apr'] as const),
    [staking.find(({ asset }) => asset.toUpperCase() === code)?.apy, 'apy'],
  ]
  let best: EarnRate | undefined
  for (const [value, kind] of offers) {
    if (value && toDecimal(value).greaterThan(best?.value ?? 0)) best = { value, kind }
  }
  return best
}
