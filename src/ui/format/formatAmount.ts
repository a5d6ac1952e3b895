import { isNumeric, toDecimal, type Decimal } from '@/core/decimal'
import { getAssetTicker } from '@/core/text/assetTicker'

import { amountFormatter } from './amountFormatter'

/** Fiat currencies that are written with a symbol and cut to two decimals, by asset code. */
export const FIAT_SYMBOLS: Readonly<Partial<Record<string, string>>> = { usd: '$', eur: '€', gbp: '£' }

const FIAT_DECIMALS = 2

export type Amount = string | number | Decimal

export interface AmountOptions {
  /** A plus before what is more than nothing. */
  sign?: boolean
  hideNegativeSign?: boolean
  /** Marks the amount as approximate. */
  approxy?: boolean
  /** "1 USD" in place of "$1". */
  fiatSymbolAsText?: boolean
  /** Cuts to this many decimals in place of the rule for fiat. */
  decimalDigits?: number | null
}

const isFiat = (code: string): boolean => Object.hasOwn(FIAT_SYMBOLS, code)

/** An amount as every screen shows it: cut toward zero, never rounded, never padded. */
export function formatAmount(
  value: Amount | null | undefined,
  currency?: string | null,
  options: AmountOptions = {},
): string {
  if (value === undefined || value === null || value === '') return 'N/A'
  if (!isNumeric(value)) return String(value)

  const code = currency?.toLowerCase() ?? ''
  const fiat = isFiat(code)
  const symbol = fiat && !options.fiatSymbolAsText ? FIAT_SYMBOLS[code] : undefined

  const exact = toDecimal(value, 'down')
  const decimals = options.decimalDigits ?? (fiat ? FIAT_DECIMALS : null)
  const cut = decimals === null ? exact : exact.toDecimalPlaces(decimals)

  const approximate = options.approxy ? '≈' : ''
  const sign = signOf(exact, cut, options)
  const number = amountFormatter.format(cut.abs())
  return symbol
    ? `${approximate}${sign}${symbol}${number}`
    : `${approximate}${sign}${number} ${getAssetTicker(code)}`.trim()
}

const PRICE_DIGITS = 4

/**
 * What one unit costs. It is multiplied in the head by thousands of units, so in money too it keeps four digits:
 * the two decimals of an amount would leave a coin of some cents a tenth off.
 */
export function formatPrice(
  value: Amount | null | undefined,
  currency?: string | null,
  options?: Pick<AmountOptions, 'fiatSymbolAsText'>,
): string {
  const decimalDigits = isFiat(currency?.toLowerCase() ?? '')
    ? Math.max(FIAT_DECIMALS, PRICE_DIGITS - 1 - toDecimal(value).e)
    : null
  return formatAmount(value, currency, { ...options, decimalDigits })
}

export function formatPercent(value: Amount | null | undefined): string {
  if (value === undefined || value === null || value === '') return 'N/A'
  return isNumeric(value) ? `${formatAmount(value)}%` : String(value)
}

function signOf(exact: Decimal, cut: Decimal, { sign, hideNegativeSign }: AmountOptions): string {
  if (cut.lessThan(0)) return hideNegativeSign ? '' : '-'
  return sign && !exact.isZero() ? '+' : ''
}
