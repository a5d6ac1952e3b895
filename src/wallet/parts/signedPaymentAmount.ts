import { toDecimal, type Decimal } from '@/core/decimal'

import type { PaymentRecord } from '../data/finance/FinanceAPI'

/** The server tells the direction of a transfer by its type alone. */
export function signedPaymentAmount({ type, amount }: Pick<PaymentRecord, 'type' | 'amount'>): Decimal {
  return type === 'withdrawal' ? toDecimal(amount).negated() : toDecimal(amount)
}
