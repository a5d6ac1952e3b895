/*
 * Checks the limit field both ways: stored amount to text, typed text to amount sent.
 */
import { limitText, newLimit } from './dailyLimit'

test.each([
  ['250.75', '250'],
  ['0', '0'],
  ['0.00', ''],
])('a limit of %s begins as %j', (amount, text) => {
  expect(limitText({ amount: { asset: 'USD', amount }, frequency: 'DAILY' })).toBe(text)
})

// The maximum itself passes; one more does not.
test.each([
  ['007', '7'],
  ['7.', '7'],
  ['1000000', '1000000'],
  ['250', undefined],
  ['', undefined],
  ['0', undefined],
  ['1000001', undefined],
])('%j in place of 250 sends %s', (text, sent) => {
  expect(newLimit(text, '250')).toBe(sent)
})
