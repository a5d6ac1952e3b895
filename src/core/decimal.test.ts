/*
 * Pins down how toDecimal reads, calculates, rounds and prints, and that balanceIsZero agrees with
 * it on input that is no number.
 */
import { balanceIsZero, toDecimal } from './decimal'

test('adds exactly and writes plain digits', () => {
  expect(toDecimal('0.1').plus('0.2').toString()).toBe('0.3')
  expect(toDecimal('1e-8').times(5).toString()).toBe('0.00000005')
  expect(String(toDecimal('1e25', 'down'))).toBe('10000000000000000000000000')
})

test.each(['abc', '', '  ', '1,5', '0x1f', '1e999999999', undefined, null, true, {}, []])(
  '%p is zero',
  (value) => {
    expect(toDecimal(value).toString()).toBe('0')
    expect(balanceIsZero(value)).toBe(true)
  },
)

test.each([
  ['down', '1.23', '-1.23', '6'],
  ['up', '1.24', '-1.24', '7'],
  ['ceil', '1.24', '-1.23', '7'],
  ['halfUp', '1.24', '-1.24', '7'],
] as const)('rounds %s', (rounding, positive, negative, lastDigit) => {
  // The mode given to toDecimal also governs later steps. For -1.239, 'up' goes away from zero to
  // -1.24, 'ceil' towards plus infinity to -1.23.
  expect(toDecimal('1.239', rounding).toDecimalPlaces(2).toString()).toBe(positive)
  expect(toDecimal('-1.239', rounding).toDecimalPlaces(2).toString()).toBe(negative)
  // 2/3 ends after 50 significant digits: 49 sixes, then the one that the mode decides.
  expect(toDecimal('2', rounding).div(3).toString()).toBe(`0.${'6'.repeat(49)}${lastDigit}`)
})

test('a balance is zero however it is written, unless something is left', () => {
  expect(['0', '0.00', '-0', 'n/a'].map(balanceIsZero)).toEqual([true, true, true, true])
  expect(balanceIsZero('0.00000001')).toBe(false)
})
