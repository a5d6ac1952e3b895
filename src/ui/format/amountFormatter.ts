import { toDecimal, type Decimal } from '@/core/decimal'

const MAX_FRACTION_DIGITS = 20

/** Commas between groups of three integer digits, whatever the language of the app. */
export function groupDigits(plain: string): string {
  const [whole = '', fraction] = plain.split('.')
  const grouped = whole.replace(/\B(?=(\d{3})+$)/g, ',')
  return fraction === undefined ? grouped : `${grouped}.${fraction}`
}

/** Prints an amount exactly, digit by digit: never as a floating-point number, never with an exponent. */
export const amountFormatter = {
  format(value: Decimal): string {
    return groupDigits(toDecimal(value, 'halfUp').toDecimalPlaces(MAX_FRACTION_DIGITS).toFixed())
  },
}
