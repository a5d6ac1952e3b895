import { object } from 'yup'

import { toDecimal } from '../decimal'
import { atLeast, requiredText, withinBalance } from './rules'
import type { AmountMessage } from './validation'

const insufficientFunds = 'errors.insufficient-funds-borrow'

// Each form keeps the balance that the amount is taken from as the hidden value `balance`.

export function EarnDepositSchema(minimum: string, asset: string) {
  return object({
    balance: requiredText,
    amount: withinBalance(atLeast(minimum, asset, 'errors.amount-min-deposit'), insufficientFunds),
  })
}

/** A fixed term takes no more than its limit; no limit, or one of zero, is none. */
export function EarnFixedDepositSchema(minimum: string, limit: string, asset: string) {
  const aboveLimit: AmountMessage = { code: 'errors.amount-exceeds-limit', amount: limit, asset }
  const most = toDecimal(limit)
  return object({
    balance: requiredText,
    amount: withinBalance(atLeast(minimum, asset, 'errors.amount-min-deposit'), insufficientFunds).test(
      'limit',
      { ...aboveLimit },
      (value) => most.isZero() || toDecimal(value).lte(most),
    ),
  })
}

export function EarnWithdrawSchema(minimum: string, asset: string) {
  return object({
    balance: requiredText,
    amount: withinBalance(
      atLeast(minimum, asset, 'errors.amount-min'),
      'errors.insufficient-funds-saving-balance',
    ),
  })
}
