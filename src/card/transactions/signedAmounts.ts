import type { Money } from '@/core/api/readers'
import { toDecimal } from '@/core/decimal'
import { formatAmount } from '@/ui/format/formatAmount'

import type { CardTransactionOut, TransactionTypeOut } from '../data/cardRecords'

/** A payment takes money away; a refund is as it was sent. */
export function signedAmount(
  type: TransactionTypeOut,
  { asset, amount }: Money,
  fiatSymbolAsText = false,
): string {
  const value = type === 'PAYMENT' ? toDecimal(amount).abs().negated() : amount
  return formatAmount(value, asset, { sign: true, fiatSymbolAsText })
}

/** Of a transaction, or of one step of its history. */
export function signedAmounts(
  type: TransactionTypeOut,
  { bill_value, transaction_value }: Pick<CardTransactionOut, 'bill_value' | 'transaction_value'>,
) {
  return {
    billed: signedAmount(type, bill_value),
    merchant: signedAmount(type, transaction_value, true),
    /** The merchant has another currency than the card. */
    foreign: bill_value.asset.toUpperCase() !== transaction_value.asset.toUpperCase(),
  }
}
