/*
 * Turns amounts into display text: cut to the asset's decimals, grouped, then given a sign or a
 * ticker where asked. The sign and ticker helpers all go through `makeAmountPretty`, so its rules
 * for decimals hold for them too.
 */
import { toDecimal } from '@/core/decimal'
import { getAssetTicker } from '@/core/text/assetTicker'
import { groupDigits } from '@/core/text/groupDigits'

import type { Amount } from './formatAmount'

type MaybeAmount = Amount | null | undefined

/** An amount cut to a known number of decimals, without trailing zeros; unchanged where that number is not known. */
export function makeAmountPretty(
  amount: MaybeAmount,
  decimals: number | null = null,
  wholeAboveOne = false,
): string {
  if (decimals === null) return String(amount ?? '')
  if (!Number.isInteger(decimals) || decimals < 0) return '0'

  const exact = toDecimal(amount, 'down')
  // Exactly 1 and negative amounts keep their decimals; with `wholeAboveOne`, 12.75 is cut to 12.
  const cut = exact.toDecimalPlaces(wholeAboveOne && exact.greaterThan(1) ? 0 : decimals)
  return cut.isZero() ? '0' : groupDigits(cut.toFixed())
}

/**
 * "1.500" gives "1.5" and "2.00" gives "2"; "100" has no point and keeps its zeros.
 */
export function stripLastZeros(text: string): string {
  return text.includes('.') ? text.replace(/\.?0+$/, '') : text
}

export function amountWithSign(amount: MaybeAmount, decimals: number | null = null): string {
  // A negative amount brings its own minus; zero counts as positive.
  const sign = toDecimal(amount).lessThan(0) ? '' : '+'
  return `${sign}${makeAmountPretty(amount, decimals)}`
}

export function getPrettyAmount(amount: MaybeAmount, decimals: number | null, ticker: string): string | null {
  // A numeric 0 gives null like an absent amount, while the text "0" is shown.
  return amount ? `${makeAmountPretty(amount, decimals)} ${ticker}` : null
}

export function getPrettyAmountForCurrency(
  amount: MaybeAmount,
  asset: { code: string; decimalDigits: number | null } | null | undefined,
): string | null {
  return asset ? getPrettyAmount(amount, asset.decimalDigits, getAssetTicker(asset.code)) : null
}
