import type { Money } from '@/core/api/readers'
import { toDecimal } from '@/core/decimal'

import type { Size } from '../data/BorrowAPI'
import type { RepaymentImpact } from '../data/creditLineRecords'

/** All of the debt is repaid by 100 %, and by any amount that reaches the outstanding balance. */
export function isFullRepayment(size: Size, outstanding: string | undefined): boolean {
  if ('percent' in size) return size.percent === 100
  return outstanding !== undefined && toDecimal(size.amount).greaterThanOrEqualTo(outstanding)
}

/** What is taken from the source to repay one amount. */
export interface SourceQuote {
  repays: string
  takes: Money
}

export function sourceQuote(answer: RepaymentImpact, asked: string): SourceQuote | undefined {
  const takes = answer.repayment_source?.amount
  return takes && { repays: answer.repayment_allocation?.total.amount ?? asked, takes }
}

export interface RepaymentPlan {
  full: boolean
  /** What is really taken, in the borrow asset. */
  amount: string
  sourceAmount: Money
}

/** What is confirmed and sent. `answer` is that of the submit, `earlier` the last quote that the form had. */
export function planRepayment(
  typed: string,
  outstanding: string | undefined,
  answer: RepaymentImpact,
  earlier: SourceQuote | undefined,
): RepaymentPlan {
  const full = isFullRepayment({ amount: typed }, outstanding)
  const amount = (full && answer.repayment_allocation?.total.amount) || typed
  const quoted =
    earlier && toDecimal(earlier.repays).equals(amount) ? earlier.takes : answer.repayment_source?.amount
  return { full, amount, sourceAmount: quoted ?? { asset: '', amount: '' } }
}
