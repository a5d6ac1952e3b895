import { toDecimal } from '@/core/decimal'

import type { SpendLimitOut } from '../data/cardRecords'

export const MAX_DAILY_LIMIT = '1000000'

/** What the field begins with: the whole part of the limit. */
export function limitText(limit: SpendLimitOut | undefined): string {
  if (!limit) return ''
  const amount = toDecimal(limit.amount.amount)
  return amount.isZero() && limit.amount.amount !== '0' ? '' : amount.trunc().toFixed()
}

/** The amount to send; nothing while the field is unchanged or holds no limit that can be set. */
export function newLimit(text: string, initialText: string): string | undefined {
  const amount = toDecimal(text)
  const valid = amount.isInteger() && amount.greaterThan(0) && amount.lessThanOrEqualTo(MAX_DAILY_LIMIT)
  return valid && text !== initialText ? amount.toFixed() : undefined
}
