import { toDecimal } from '@/core/decimal'

/**
 * The amount in a field after a change of its text. A key adds to what is there. Pasted text is read as a whole:
 * taking only its digits would make 15 of "1e5" and 1.23456 of "1.234,56". What states no single amount changes
 * nothing.
 */
export function enterAmount(text: string, amount: string, decimalDigits: number): string {
  // Fast keys come as one change, and may end on the point.
  const typed = changesOneKey(amount, text) || /^\d*[.,]$/.test(text)
  const entered = typed ? text : readAmount(text)
  return entered === undefined ? amount : processAmountInput(entered, decimalDigits)
}

/** Whether at most one character has come into the text; any number may have gone. */
function changesOneKey(before: string, after: string): boolean {
  const most = Math.min(before.length, after.length)
  let start = 0
  while (start < most && before[start] === after[start]) start++
  let end = 0
  while (end < most - start && before.at(-1 - end) === after.at(-1 - end)) end++
  return after.length - start - end <= 1
}

const POINT_BEFORE_DECIMALS = /^\d{1,3}(,\d{2,3})*,\d{3}(\.\d*)?$/
const COMMA_BEFORE_DECIMALS = /^\d{1,3}(\.\d{3})+(,\d*)?$/

/** The one amount that a text states, in whatever way it is written, as a plain decimal. */
function readAmount(text: string): string | undefined {
  const number = text
    .normalize('NFKC')
    // Currency, sign and blanks around it
    .replace(/^[^\d]*?(?=[.,]?\d)|[^\d]+$/g, '')
    .replace(/(?<=\d)[ '’](?=\d{3}(?!\d))/g, '')
  if (/^[\d.]+e[+-]?\d{1,2}$/i.test(number)) return plainAmount(number)
  // "1,234" and "1.234" may both mean either amount: the smaller one is taken.
  if (/^\d*[.,]?\d+$/.test(number)) return number.replace(',', '.')
  if (POINT_BEFORE_DECIMALS.test(number)) return number.replaceAll(',', '')
  if (COMMA_BEFORE_DECIMALS.test(number)) return number.replaceAll('.', '').replace(',', '.')
  return undefined
}

/** Makes a plain decimal of a text: digits, at most one point, no more decimals than allowed. */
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
export function clampAmount(amount: string, max: string | number | undefined, decimalDigits: number): string {
  if (toDecimal(max).isZero() || toDecimal(max).greaterThan(toDecimal(amount))) return amount
  return toDecimal(max, 'down').toDecimalPlaces(decimalDigits).toFixed()
}

/** Amounts of forms may come from a calculation that writes very small ones as "5e-8". */
export function plainAmount(amount: string): string {
  return /e/i.test(amount) ? toDecimal(amount).toFixed() : amount
}
