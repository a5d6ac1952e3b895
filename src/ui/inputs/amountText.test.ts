/*
 * Pins down how typed, pasted and calculated texts become plain decimal amounts, as tables of
 * input and expected result. The first table calls the cleaner directly; the pasting table goes
 * through `enterAmount`, which first tells a key from a paste. The others cover leaving the field,
 * its maximum and exponents.
 */
import { clampAmount, enterAmount, plainAmount, processAmountInput, tidyAmount } from './amountText'

// A lone comma is the decimal separator, so "1,234" gives "1.234", while the two commas of
// "1,000,000" group digits. With 0 decimals the point itself stays: "5.123" gives "5.".
test.each([
  ['', 2, ''],
  ['1234.5678', 2, '1234.56'],
  ['1,5', 8, '1.5'],
  ['1,234', 8, '1.234'],
  ['1,000,000', 8, '1000000'],
  ['1,234.56', 8, '1234.56'],
  ['1,000,000.5', 8, '1000000.5'],
  ['1.234,56', 8, '1.23456'],
  ['1 000,5', 8, '1000.5'],
  ['1.2.3', 8, '1.23'],
  ['1,,', 8, '1.'],
  [',5', 8, '.5'],
  [',', 8, '.'],
  ['.1.5', 8, '.15'],
  ['0.000000015', 8, '0.00000001'],
  ['-5', 8, '5'],
  ['1e5', 8, '15'],
  ['00012', 8, '00012'],
  ['5.123', 0, '5.'],
  ['letters only', 8, ''],
  ['٣4', 8, '4'],
])('%j with %i decimals is entered as %j', (text, decimalDigits, amount) => {
  expect(processAmountInput(text, decimalDigits)).toBe(amount)
})

// The field holds 7 beforehand, so a result of 7 means that the text was refused.
test.each([
  ['1,234.56 USD', '1234.56'],
  ['1.234,56\u00a0€', '1234.56'],
  ['1.234.567', '1234567'],
  ['1.', '1.'],
  ['12,34,567', '1234567'],
  ['1\u202f234,56', '1234.56'],
  ['CHF 1’234.50', '1234.50'],
  ['1,234', '1.234'],
  ['-0.05 BTC', '0.05'],
  ['5e-8', '0.00000005'],
  ['1E5', '100000'],
  ['１２．５', '12.5'],
  // No single amount
  ['1.2.3', '7'],
  ['05.09.2026', '7'],
  ['1 BTC = 60,000 EUR', '7'],
  ['bc1q4ee4411bd36a', '7'],
  ['1e999999999', '7'],
  ['words', '7'],
])('pasting %j over 7 enters %j', (text, amount) => {
  expect(enterAmount(text, '7', 8)).toBe(amount)
})

// Only a comma is new in the first text, so it counts as a key and is dropped. Read as a paste,
// the same text would be 1234.56.
test('a key never moves the decimal point of what is there', () => {
  expect(enterAmount('1.234,56', '1.23456', 8)).toBe('1.23456')
  expect(enterAmount('1.5e', '1.5', 8)).toBe('1.5')
  expect(enterAmount('1,', '1', 8)).toBe('1.')
  expect(enterAmount('', '1.5', 8)).toBe('')
})

// Without a point nothing is cut, or "100" would become "1".
test.each([
  ['1.500', '1.5'],
  ['1.000', '1'],
  ['10.', '10'],
  ['0.0', '0'],
  ['00.50', '00.5'],
  ['.0', ''],
  ['.', ''],
  ['100', '100'],
])('leaving the field turns %j into %j', (amount, tidy) => {
  expect(tidyAmount(amount)).toBe(tidy)
})

// A maximum is cut, not rounded: 0.123456789 at 8 decimals allows 0.12345678, as ...79 would
// exceed it. An amount equal to the maximum is rewritten too, which turns "5." into "5".
test.each([
  ['4.99', 5, 2, '4.99'],
  ['5.', 5, 2, '5'],
  ['12', 5, 2, '5'],
  ['0.2', 0.123456789, 8, '0.12345678'],
  ['0.12345678', 0.123456789, 8, '0.12345678'],
  ['1', 0.00000005, 8, '0.00000005'],
  ['9', '0.123456789012345678', 18, '0.123456789012345678'],
  ['7', '0', 2, '7'],
  ['', 5, 2, ''],
  ['.', 5, 2, '.'],
  ['7', 0, 2, '7'],
  ['7', undefined, 2, '7'],
])('%j with the maximum %j and %i decimals becomes %j', (amount, max, decimalDigits, clamped) => {
  expect(clampAmount(amount, max, decimalDigits)).toBe(clamped)
})

test('an amount is shown in plain digits', () => {
  expect(plainAmount('5e-8')).toBe('0.00000005')
  expect(plainAmount('1.50')).toBe('1.50')
})
