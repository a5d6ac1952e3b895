import { toDecimal } from '@/core/decimal'

import type { ExchangeEstimate, ExchangeEstimateRequest } from './ExchangeAPI'

/** A request in one shape, whichever side it fixes. */
export function termsOf(request: ExchangeEstimateRequest) {
  return 'from' in request
    ? ({
        from: request.from.asset,
        to: request.to_asset,
        fixed: 'from',
        amount: request.from.amount,
      } as const)
    : ({ from: request.from_asset, to: request.to.asset, fixed: 'to', amount: request.to.amount } as const)
}

/** Whether an estimate answers a request: the same pair, and the same amount on the fixed side. */
export function matchesExchangeEstimate(
  estimate: ExchangeEstimate | null,
  request: ExchangeEstimateRequest,
): boolean {
  if (!estimate) return false
  const { from, to, fixed, amount } = termsOf(request)
  return (
    estimate.from.asset.toUpperCase() === from.toUpperCase() &&
    estimate.to.asset.toUpperCase() === to.toUpperCase() &&
    toDecimal(amount).greaterThan(0) &&
    toDecimal(amount).equals(estimate[fixed].amount)
  )
}
