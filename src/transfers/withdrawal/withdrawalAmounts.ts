import { toDecimal } from '@/core/decimal'

/** What leaves the balance. With an exact amount the fee comes on top of what was entered. */
export function sentAmount(entered: string, fee: string, exact: boolean): string {
  if (!entered) return '0'
  return toDecimal(entered, 'down')
    .plus(exact ? toDecimal(fee) : 0)
    .toFixed()
}

/** What arrives; never less than nothing. Not known while the fee that it depends on is not. */
export function recipientAmount(entered: string, fee: string, exact?: boolean): string
export function recipientAmount(entered: string, fee: string | undefined, exact?: boolean): string | undefined
export function recipientAmount(entered: string, fee: string | undefined, exact = false): string | undefined {
  if (!entered) return '0'
  if (fee === undefined && !exact) return undefined
  const left = toDecimal(entered, 'down').minus(exact ? 0 : toDecimal(fee))
  return left.isNegative() ? '0' : left.toFixed()
}
