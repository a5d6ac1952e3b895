import type { ExchangeEstimate, ExchangeEstimateRequest } from '../data/ExchangeAPI'
import { matchesExchangeEstimate } from '../data/matchesExchangeEstimate'

/** What is paid, and what is received. */
export type Side = 'from' | 'to'
export type Pair = Record<Side, string>

export const otherSide = { from: 'to', to: 'from' } as const
export const defaultPair: Pair = { from: 'usdc', to: 'eth' }
export const noAmounts = { from: '', to: '' }

export interface QuoteForm {
  pair: Pair
  /** The texts of the fields. */
  amounts: Record<Side, string>
  /** The side that the user has typed; the other one follows the estimate. */
  fixed: Side
  /** A quote is about to be asked for, or on its way. */
  updating: boolean
  belowMinimum: boolean
  /** The pair's price while there is no amount to estimate. */
  rate: string | null
  /** The amount to pay is one that the user can pay. */
  payValid: boolean
}

export function estimateRequest({ pair, amounts, fixed }: QuoteForm): ExchangeEstimateRequest {
  const [from, to] = [pair.from.toUpperCase(), pair.to.toUpperCase()]
  return fixed === 'from'
    ? { from: { asset: from, amount: amounts.from }, to_asset: to }
    : { from_asset: from, to: { asset: to, amount: amounts.to } }
}

/** The estimate, if it is for what the form asks. */
export function matchingEstimate(
  form: QuoteForm,
  estimate: ExchangeEstimate | null,
): ExchangeEstimate | null {
  return matchesExchangeEstimate(estimate, estimateRequest(form)) ? estimate : null
}
