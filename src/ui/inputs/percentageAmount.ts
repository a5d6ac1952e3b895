import { toDecimal } from '@/core/decimal'

/** What a percentage button puts into its field: plain digits, and never more than there is. */
export function percentageAmount(
  available: string,
  percentage: number,
  decimals: number,
  rounding: 'halfUp' | 'down' = 'halfUp',
): string {
  const share = (way: typeof rounding) =>
    toDecimal(available, way).times(percentage).div(100).toDecimalPlaces(decimals)
  const rounded = share(rounding)
  return (rounded.greaterThan(toDecimal(available)) ? share('down') : rounded).toFixed()
}
