/*
 * Tables of inputs and expected texts for amounts, prices and percentages, and for the older-style
 * helpers beside them. They fix the rules that are easy to break: digits are cut and never
 * rounded, no zeros are added, and text that is not a number passes through.
 */
import { formatAmount, formatPercent, formatPrice, type AmountOptions } from './formatAmount'
import { amountWithSign, getPrettyAmount, makeAmountPretty, stripLastZeros } from './prettyAmount'

test.each<[value: string | number | null, currency: string | null, options: AmountOptions, shown: string]>([
  ['1234.5678', 'usd', {}, '$1,234.56'],
  ['1234.5', 'USD', {}, '$1,234.5'],
  ['1.999', 'usd', {}, '$1.99'],
  ['0', 'usd', { sign: true }, '$0'],
  ['-0.009', 'eur', {}, '€0'],
  ['-1234.5678', 'usd', { approxy: true }, '≈-$1,234.56'],
  ['-1234.5678', 'usd', { hideNegativeSign: true }, '$1,234.56'],
  ['0.1', 'usd', { sign: true, approxy: true, fiatSymbolAsText: true }, '≈+0.1 USD'],
  [0.00000001, 'btc', {}, '0.00000001 BTC'],
  // More digits than a floating-point number holds
  ['12345678901234567.12345678', 'btc', {}, '12,345,678,901,234,567.12345678 BTC'],
  ['7.129', 'chf', {}, '7.129 CHF'],
  ['7.129', 'btc', { decimalDigits: 0 }, '7 BTC'],
  ['-3.14', null, { hideNegativeSign: true }, '3.14'],
  ['', 'usd', {}, 'N/A'],
  [null, null, {}, 'N/A'],
  ['1,234', 'usd', {}, '1,234'],
  ['abc', 'usd', {}, 'abc'],
])('formatAmount(%p, %p, %p) is %p', (value, currency, options, shown) => {
  // The sign follows the amount after cutting: -0.009 EUR becomes €0 without a minus. "1,234" is
  // not numeric because of its comma, so it comes back as it is, without a symbol.
  expect(formatAmount(value, currency, options)).toBe(shown)
})

test.each([
  ['61234.57', '€61,234.57', '$61,234.57', '£61,234.57', '61,234.57 BTC', '61,234.57 ETH'],
  ['1474.5', '€1,474.5', '$1,474.5', '£1,474.5', '1,474.5 BTC', '1,474.5 ETH'],
  ['0.75835', '€0.7583', '$0.7583', '£0.7583', '0.75835 BTC', '0.75835 ETH'],
  ['0.08895', '€0.08895', '$0.08895', '£0.08895', '0.08895 BTC', '0.08895 ETH'],
  ['0.00001234', '€0.00001234', '$0.00001234', '£0.00001234', '0.00001234 BTC', '0.00001234 ETH'],
  // Nothing is added, and nothing is cut that a price is read by
  ['60000', '€60,000', '$60,000', '£60,000', '60,000 BTC', '60,000 ETH'],
  ['1.08456', '€1.084', '$1.084', '£1.084', '1.08456 BTC', '1.08456 ETH'],
  ['0', '€0', '$0', '£0', '0 BTC', '0 ETH'],
  [null, 'N/A', 'N/A', 'N/A', 'N/A', 'N/A'],
])('a price of %p', (price, ...shown) => {
  // Fiat prices keep max(2, 3 - e) decimals, e being the decimal exponent. 0.08895 has e = -2 and
  // keeps 5; 1.08456 has e = 0 and is cut to 1.084; 61234.57 has e = 4 and keeps the minimum of 2.
  // BTC and ETH are not cut.
  expect(['EUR', 'USD', 'GBP', 'BTC', 'ETH'].map((currency) => formatPrice(price, currency))).toEqual(shown)
})

test('a percentage is never cut', () => {
  // Without a currency no fiat rule applies, so all four decimals of 12.3456 stay.
  expect(['12.3456', '1500', -0.75, 0, null].map(formatPercent)).toEqual([
    '12.3456%',
    '1,500%',
    '-0.75%',
    '0%',
    'N/A',
  ])
})

test.each([
  ['1234.5678', 2, '1,234.56'],
  ['1000', 2, '1,000'],
  ['0.123456', 4, '0.1234'],
  ['-1234.5678', 0, '-1,234'],
  ['999.999', 2, '999.99'],
  ['-0.001', 2, '0'],
  ['1234.5', 2.5, '0'],
  ['1234.56', null, '1234.56'],
])('makeAmountPretty(%p, %p) is %p', (amount, decimals, shown) => {
  // Two edge cases to keep: a fractional number of decimals gives "0", and null returns the amount
  // without grouping.
  expect(makeAmountPretty(amount, decimals)).toBe(shown)
})

test('companions of makeAmountPretty', () => {
  // The third argument drops the decimals of 1234.9 but leaves 0.98 alone, which would otherwise
  // read as 0.
  expect(makeAmountPretty('1234.9', 2, true)).toBe('1,234')
  expect(makeAmountPretty('0.98', 2, true)).toBe('0.98')
  // Zero gets a plus here, unlike with the `sign` option of `formatAmount`.
  expect(['12.5', '0', '-3'].map((amount) => amountWithSign(amount, 2))).toEqual(['+12.5', '+0', '-3'])
  // Only zeros behind the decimal point go: 100 keeps both of its own.
  expect(['1.2300', '5.000', '100'].map(stripLastZeros)).toEqual(['1.23', '5', '100'])
  // The number 0 gives null, while the text "0" is printed.
  expect([getPrettyAmount(0, 2, 'BTC'), getPrettyAmount('0', 2, 'BTC')]).toEqual([null, '0 BTC'])
})
