/*
 * Runs validateAlert against a table of errors and labels and compares the whole alert call:
 * title, text and the single button.
 */
import type { ValidationErrors } from '@/core/forms/validation'

import { validateAlert } from './validateAlert'

const amount = { code: 'errors.amount-min', amount: '0.00000005', asset: 'btc' } as const

// In the first row two fields fail and only the first is told. Without a label the title is empty,
// but the text still comes.
test.each<[ValidationErrors, Record<string, string>, string, string]>([
  [{ amount: 'errors.required', address: 'errors.iban' }, { amount: 'Amount' }, 'Amount', 'Required field.'],
  [{ address: 'errors.required' }, {}, '', 'Required field.'],
  [{ amount }, { amount: 'Amount' }, 'Amount', 'Minimum withdrawal amount is 0.00000005 BTC.'],
  [{ address: 'type_warning' }, { address: 'Address' }, 'Address', 'type_warning'],
])('%j', (errors, names, title, message) => {
  const alert = jest.fn()
  validateAlert({ form: { isValid: false, errors }, names, alert })
  expect(alert.mock.calls).toEqual([[title, message, [{ text: 'OK', style: 'cancel' }]]])

  // The count stays at the one call from above, so a valid form adds none.
  validateAlert({ form: { isValid: true, errors: {} }, names, alert })
  expect(alert).toHaveBeenCalledTimes(1)
})
