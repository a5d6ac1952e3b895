import { toDecimal, type Decimal } from '@/core/decimal'
import { groupDigits } from '@/core/text/groupDigits'

const MAX_FRACTION_DIGITS = 20

/** Prints an amount exactly, digit by digit: never as a floating-point number, never with an exponent. */
export const amountFormatter = {
  format(value: Decimal): string {
    return groupDigits(toDecimal(value, 'halfUp').toDecimalPlaces(MAX_FRACTION_DIGITS).toFixed())
  },
}
