/*
 * Schemas for the credit line forms, where `withinBalance` holds an amount against the `balance`
 * beside it; an amount equal to the balance passes.
 */
import { boolean, object } from 'yup'

import { amount, requiredText, withinBalance } from './rules'

// Each form keeps what the amount is taken from as the hidden value `balance`.

export const AddCollateralSchema = object({
  balance: requiredText,
  amount: withinBalance(amount, 'errors.insufficient-funds-borrow'),
})

/**
 * Without a `balance` there is no upper bound.
 */
export const EstimateAddCollateralSchema = object({ amount: requiredText })

export const UseCreditSchema = object({
  balance: requiredText,
  amount: withinBalance(amount, 'errors.insufficient-collateral'),
})

export const RepaymentCreditSchema = object({
  balance: requiredText,
  totalPayoff: requiredText,
  amount: withinBalance(amount, 'errors.insufficient-funds-borrow'),
})

/**
 * `required` alone would accept false; `oneOf` insists on true, with the same message.
 */
export const confirmationOpenCreditLineSchema = object({
  agree: boolean().required('errors.required').oneOf([true], 'errors.required'),
})
