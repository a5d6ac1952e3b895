/*
 * Checks that a share of an amount is rounded to the allowed decimals without exceeding what is
 * available.
 */
import { percentageAmount } from './percentageAmount'

// All of 0.123456789 at 8 decimals would round up to 0.12345679, more than there is, so it is
// rounded down instead.
test.each([
  ['1', 50, 8, 'halfUp', '0.5'],
  ['0.00000015', 10, 8, 'halfUp', '0.00000002'],
  ['0.000003', 50, 6, 'halfUp', '0.000002'],
  ['0.000003', 50, 6, 'down', '0.000001'],
  ['0.123456789', 100, 8, 'halfUp', '0.12345678'],
  ['1500.00', 100, 2, 'halfUp', '1500'],
] as const)(
  '%s at %d %% with %d decimals, %s, is %s',
  (available, percentage, decimals, rounding, amount) => {
    expect(percentageAmount(available, percentage, decimals, rounding)).toBe(amount)
  },
)
