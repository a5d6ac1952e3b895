import { isValidIBAN } from 'ibantools'
import { number, string } from 'yup'

import { toDecimal } from '../decimal'
import type { AmountMessage, ValidationMessage } from './validation'

export const PASSWORD_MIN_LENGTH = 8
export const PASSWORD_MAX_LENGTH = 128

/** Tells the system's password generator what to make. */
export const passwordRules = `minlength: ${PASSWORD_MIN_LENGTH}; maxlength: ${PASSWORD_MAX_LENGTH};`

const required = 'errors.required' satisfies ValidationMessage

// The tests of a field run in the order written here, and the first that fails gives the message. An absent
// value only ever fails "required".

export const requiredText = string().trim().required(required)

export const email = string()
  .trim()
  .email('errors.email' satisfies ValidationMessage)
  // The look ahead keeps a long text from being searched again for each of its dots.
  .matches(/^[^\s@]+@(?=[^\s@]+$).+\..+$/, 'errors.email' satisfies ValidationMessage)
  .required(required)

export const password = string()
  .trim()
  .min(PASSWORD_MIN_LENGTH, 'errors.min-password' satisfies ValidationMessage)
  .max(PASSWORD_MAX_LENGTH, 'errors.max-password' satisfies ValidationMessage)
  .required(required)

export const newPassword = password.test(
  'differs',
  'errors.new-password' satisfies ValidationMessage,
  (value, { parent }) => value !== parent.current_password,
)

const sixDigits = /^[0-9]{6}$/

/** A code from a mail, taken exactly as typed. */
export const untrimmedEmailCode = string()
  .required(required)
  .matches(sixDigits, 'errors.activate-account' satisfies ValidationMessage)

export const emailCode = untrimmedEmailCode.trim()

export const authenticatorCode = string()
  .trim()
  .required(required)
  .matches(sixDigits, 'errors.tfa-token' satisfies ValidationMessage)

export const iban = string()
  .required(required)
  .max(64, 'errors.invalid-field' satisfies ValidationMessage)
  .test('iban', 'errors.iban' satisfies ValidationMessage, (value) =>
    isValidIBAN(value.replace(/\s/g, '').toUpperCase()),
  )

export const ukAccountNumber = string()
  .required(required)
  .matches(/^[0-9]{8}$/, 'errors.uk-account-number' satisfies ValidationMessage)

export const sortCode = string()
  .required(required)
  .matches(/^[0-9]{2}[ -]?[0-9]{2}[ -]?[0-9]{2}$/, 'errors.sort-code' satisfies ValidationMessage)

export const destinationTag = number().typeError('errors.destination-tag' satisfies ValidationMessage)
export const memo = number().typeError('errors.memo' satisfies ValidationMessage)

/** Amounts stay texts and are compared exactly. */
export const amount = string().required(required)

export function atLeast(minimum: string, asset: string, code: AmountMessage['code']) {
  return amount.test('minimum', { code, amount: minimum, asset }, (value) =>
    toDecimal(value).gte(toDecimal(minimum)),
  )
}

/** For an amount beside the hidden value `balance` of its form. */
export function withinBalance(field: typeof amount, message: ValidationMessage & string) {
  return field.test(
    'balance',
    message,
    (value, { parent }) => !parent.balance || toDecimal(value).lte(toDecimal(parent.balance)),
  )
}
