import { toDecimal } from '@/core/decimal'

/** Makes a plain decimal of typed or pasted text: digits, at most one point, no more decimals than allowed. */
export function processAmountInput(text: string, decimalDigits: number): string {
  const [whole = '', ...fractions] = withPoint(text.replace(/[^0-9.,]/g, '')).split('.')
  if (fractions.length === 0) return whole
  return `${whole}.${fractions.join('').slice(0, decimalDigits)}`
}

/** A lone comma is the decimal separator of half the world's keyboards; every other comma groups digits. */
function withPoint(amount: string): string {
  const [whole, ...rest] = amount.split(',')
  const groups = amount.includes('.') || (rest.length > 1 && /\d/.test(rest.join('')))
  return groups || rest.length === 0 ? amount.replaceAll(',', '') : `${whole}.${rest.join('')}`
}

/** What an amount looks like once its field is left: no point at the end, no zeros after the last decimal. */
export function tidyAmount(amount: string): string {
  return amount.includes('.') ? amount.replace(/\.?0*$/, '') : amount
}

/** The amount, or the greatest amount that the field allows; without a maximum (or with 0) any amount passes. */
export function clampAmount(amount: string, max: number | undefined, decimalDigits: number): string {
  if (!max || toDecimal(max).greaterThan(toDecimal(amount))) return amount
  return toDecimal(max, 'down').toDecimalPlaces(decimalDigits).toFixed()
}

/** Amounts of forms may come from a calculation that writes very small ones as "5e-8". */
export function plainAmount(amount: string): string {
  return /e/i.test(amount) ? toDecimal(amount).toFixed() : amount
}
