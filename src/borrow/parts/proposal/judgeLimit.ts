import type { Money } from '@/core/api/readers'
import { balanceIsZero, toDecimal } from '@/core/decimal'

/** What a limit is good for. A minimum that is not known stands in nobody's way. */
export function judgeLimit(limit: Money | undefined, minimum: Money | undefined) {
  const belowMinimum = toDecimal(minimum?.amount).greaterThan(toDecimal(limit?.amount))
  return { belowMinimum, sufficient: !belowMinimum && !balanceIsZero(limit?.amount) }
}
