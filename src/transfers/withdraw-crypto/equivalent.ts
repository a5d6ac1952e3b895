import { toDecimal } from '@/core/decimal'

export function toEquivalent(amount: string, price: string, decimalDigits: number): string {
  if (!amount) return ''
  return toDecimal(amount, 'halfUp').times(price).toDecimalPlaces(decimalDigits).toFixed()
}

export function fromEquivalent(equivalent: string, price: string, decimalDigits: number): string {
  if (!equivalent || toDecimal(price).isZero()) return ''
  return toDecimal(equivalent, 'halfUp').dividedBy(price).toDecimalPlaces(decimalDigits).toFixed()
}
