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
  /** An amount too small for its decimals is cut after its first digit instead of to zero. */
  showFirstSignificant?: boolean
}

/** An amount as every screen shows it: cut toward zero, never rounded, never padded. */
export function formatAmount(
  value: Amount | null | undefined,
  currency?: string | null,
  options: AmountOptions = {},
): string {
  if (value === undefined || value === null || value === '') return 'N/A'
  if (!isNumeric(value)) return String(value)

  const code = currency?.toLowerCase() ?? ''
  const fiat = Object.hasOwn(FIAT_SYMBOLS, code)
  const symbol = fiat && !options.fiatSymbolAsText ? FIAT_SYMBOLS[code] : undefined

  const exact = toDecimal(value, 'down')
  const decimals = options.decimalDigits ?? (fiat ? FIAT_DECIMALS : null)
  let cut = decimals === null ? exact : exact.toDecimalPlaces(decimals)
  if (options.showFirstSignificant && cut.isZero()) cut = cutAfterFirstDigit(exact)

  const approximate = options.approxy ? '≈' : ''
  const sign = signOf(exact, cut, options)
  const number = amountFormatter.format(cut.abs())
  return symbol
    ? `${approximate}${sign}${symbol}${number}`
    : `${approximate}${sign}${number} ${getAssetTicker(code)}`.trim()
}

export function formatPercent(value: Amount | null | undefined): string {
  if (value === undefined || value === null || value === '') return 'N/A'
  return isNumeric(value) ? `${formatAmount(value)}%` : String(value)
}

function signOf(exact: Decimal, cut: Decimal, { sign, hideNegativeSign }: AmountOptions): string {
  if (cut.lessThan(0)) return hideNegativeSign ? '' : '-'
  return sign && !exact.isZero() ? '+' : ''
}

function cutAfterFirstDigit(value: Decimal): Decimal {
  const fraction = value.abs().toFixed(20).split('.')[1] ?? ''
  return value.toDecimalPlaces(fraction.search(/[1-9]/) + 1)
}
