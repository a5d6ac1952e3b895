import { Decimal } from 'decimal.js'

// Wide enough that no quotient of two amounts loses a digit that counts.
Decimal.set({ precision: 60 })
export { Decimal }

/** Plain digits, without exponent or trailing zeros. */
export const plain = (value: Decimal): string => value.toFixed()

export const parseDecimal = (text: string): Decimal | null =>
  /^(\d+(\.\d*)?|\.\d+)$/.test(text) ? new Decimal(text) : null

/** For what the user gets. */
export const cut = (value: Decimal, decimals: number): Decimal =>
  value.toDecimalPlaces(decimals, Decimal.ROUND_DOWN)

export const round = (value: Decimal, decimals: number): Decimal =>
  value.toDecimalPlaces(decimals, Decimal.ROUND_HALF_UP)

export const sum = (values: Decimal[]): Decimal =>
  values.reduce((total, value) => total.plus(value), new Decimal(0))
