import { toDecimal } from '@/core/decimal'

/** In the limit's own unit, whatever the asset. */
const LEAST_LEFT = '0.5'

export function isWithdrawalLimitReached(limit: { max_amount?: unknown; used_amount?: unknown }): boolean {
  return toDecimal(limit.max_amount).minus(toDecimal(limit.used_amount)).lessThan(LEAST_LEFT)
}
