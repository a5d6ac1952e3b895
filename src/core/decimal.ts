import { Decimal } from 'decimal.js'

export type { Decimal }
export type RoundingName = 'ceil' | 'halfUp' | 'down' | 'up'

// Plain digits however small or large the amount is: "0.00000005", never "5e-8".
Decimal.set({ precision: 50, toExpNeg: -9e15, toExpPos: 9e15 })

const contexts: Record<string, typeof Decimal | undefined> = {
  ceil: Decimal.clone({ rounding: Decimal.ROUND_CEIL }),
  halfUp: Decimal.clone({ rounding: Decimal.ROUND_HALF_UP }),
  down: Decimal.clone({ rounding: Decimal.ROUND_DOWN }),
  up: Decimal.clone({ rounding: Decimal.ROUND_UP }),
}

// No amount has an exponent of four digits; written plainly it would fill the memory.
const numberText = /^\s*[+-]?(\d+(\.\d*)?|\.\d+)(e[+-]?\d{1,3})?\s*$/i

/** Whether `toDecimal` makes more of a value than zero for want of a number. */
export function isNumeric(value: unknown): value is string | number | Decimal {
  return typeof value === 'string'
    ? numberText.test(value)
    : typeof value === 'number' || Decimal.isDecimal(value)
}

/**
 * An exact decimal whose results round as named, else to the nearest with ties away from zero. Whatever does
 * not read as a number is zero.
 */
export function toDecimal(value: unknown, rounding?: RoundingName): Decimal {
  const Context = (rounding && contexts[rounding]) || Decimal
  if (!isNumeric(value)) return new Context(0)
  return new Context(typeof value === 'string' ? value.trim() : value)
}

export function balanceIsZero(value: unknown): boolean {
  return toDecimal(value).isZero()
}
