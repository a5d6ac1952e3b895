/*
 * Runs the form schemas through `validate` and compares the message of one field with the expected
 * one. Schemas that need a minimum, a limit or patterns are built once from the fixtures, and most
 * rows vary just the values. As a row reads its named field alone, it can leave out other required
 * fields. The last test looks at the whole result instead, for its order.
 */
import type { GateCommonConfig } from '@/wallet/data/finance/FinanceAPI'

import { activateAccountSchema, changePasswordTfaSchema, loginSchema, tfaSchema } from './accountSchemas'
import { confirmationOpenCreditLineSchema, UseCreditSchema } from './creditLineSchemas'
import { EarnFixedDepositSchema, EarnWithdrawSchema } from './savingsSchemas'
import {
  AddCryptoAddressSchema,
  AddFpsAddressSchema,
  amountMinSchema,
  withdrawalCryptoSchema,
  withdrawalSepaSchema,
} from './transferSchemas'
import { type FormSchema, validate } from './validation'

/**
 * Rows spread these terms to change one of them: a null minimum lets 0.0000001 through, and a
 * switched network gives 'type_warning' before the pattern is tried.
 */
const terms = { asset: 'btc', minimum: '0.002', pattern: /^bc1/, networkSwitched: false }
const withdrawal = withdrawalCryptoSchema(terms)
const sepa = withdrawalSepaSchema('10', 'eur')
/**
 * With a limit of 100, 100 passes and 101 fails. With a balance of 50, 50.00000001 fails on the
 * balance, whose test runs before that of the limit.
 */
const fixed = EarnFixedDepositSchema('1', '100', 'btc')
/**
 * '(' does not compile as a pattern; `addressPattern` catches that and accepts any address, as it
 * does for a network without an entry.
 */
const gates = { bitcoin: { re: { re_address: '^bc1[a-z0-9]+$' } }, broken: { re: { re_address: '(' } } }
/**
 * The cast is needed because the gates carry just the field that `addressPattern` reads.
 */
const address = AddCryptoAddressSchema(gates as unknown as Record<string, GateCommonConfig>)

// The first failing rule gives the message, so the order of rules shows in the rows. An empty
// email is missing, but two blanks are trimmed and fail the email pattern, which stands before
// `required`. Likewise ' 1234567 ' has nine characters as typed and seven once trimmed, below the
// minimum of eight. The code '123456 ' passes as a `token`, which is trimmed, and fails as an
// `activationCode`, which is not.
test.each<[FormSchema, string, Record<string, unknown>, unknown]>([
  [loginSchema, 'email', { email: '' }, 'errors.required'],
  [withdrawal, 'destination_tag', { destination_tag: null }, undefined],
  [loginSchema, 'email', { email: '  ' }, 'errors.email'],
  [loginSchema, 'email', { email: 'ben@example' }, 'errors.email'],
  [loginSchema, 'email', { email: ' ben@example.com ' }, undefined],
  [loginSchema, 'password', { password: '        ' }, 'errors.min-password'],
  [loginSchema, 'password', { password: ' 1234567 ' }, 'errors.min-password'],
  [loginSchema, 'password', { password: 'x'.repeat(129) }, 'errors.max-password'],
  [
    changePasswordTfaSchema,
    'new_password',
    { current_password: 'Secret-pass-1', new_password: ' Secret-pass-1 ' },
    'errors.new-password',
  ],

  [activateAccountSchema, 'activationCode', { activationCode: '123456 ' }, 'errors.activate-account'],
  [tfaSchema, 'token', { token: '123456 ' }, undefined],
  [tfaSchema, 'token', { token: '12345a' }, 'errors.tfa-token'],

  [withdrawal, 'amount', { amount: '0.0019' }, { code: 'errors.amount-min', amount: '0.002', asset: 'btc' }],
  [withdrawal, 'amount', { amount: '0.002' }, undefined],
  [withdrawalCryptoSchema({ ...terms, minimum: null }), 'amount', { amount: '0.0000001' }, undefined],
  [withdrawal, 'destination_tag', { destination_tag: '-1.5' }, undefined],
  [withdrawal, 'destination_tag', { destination_tag: '' }, undefined],
  [withdrawal, 'destination_tag', { destination_tag: '12a' }, 'errors.destination-tag'],
  [
    withdrawalCryptoSchema({ ...terms, networkSwitched: true }),
    'wallet_address',
    { wallet_address: '0x1' },
    'type_warning',
  ],
  [withdrawal, 'wallet_address', { wallet_address: ' bc1q ' }, undefined],
  [withdrawal, 'wallet_address', { wallet_address: '0x1' }, 'errors.wallet-address'],

  [sepa, 'amount', { amount: '9.99' }, { code: 'errors.amount-min', amount: '10', asset: 'eur' }],
  [sepa, 'firstName', { firstName: '' }, 'errors.required'],
  [sepa, 'firstName', { firstName: 'Jürgen Müller' }, undefined],
  [sepa, 'iban', { iban: 'DE89 3704 0044 0532 0130 00' }, undefined],
  [sepa, 'iban', { iban: 'DE88370400440532013000' }, 'errors.iban'],
  [sepa, 'iban', { iban: '1'.repeat(65) }, 'errors.invalid-field'],
  [AddFpsAddressSchema, 'sortCode', { sortCode: '60-1613' }, undefined],
  [AddFpsAddressSchema, 'sortCode', { sortCode: '60--16-13' }, 'errors.sort-code'],
  [AddFpsAddressSchema, 'accountNumber', { accountNumber: '1234567' }, 'errors.uk-account-number'],
  [amountMinSchema('0', 'eur'), 'amount', { amount: '0' }, undefined],

  [address, 'address', { network: 'bitcoin', address: ' bc1q ' }, undefined],
  [address, 'address', { network: 'bitcoin', address: '0x1' }, 'errors.wallet-address'],
  [address, 'address', { network: 'unheard-of', address: '0x1' }, undefined],
  [address, 'address', { network: 'broken', address: '0x1' }, undefined],

  [fixed, 'amount', { balance: '200', amount: '100' }, undefined],
  [fixed, 'amount', { balance: '50', amount: '50.00000001' }, 'errors.insufficient-funds-borrow'],
  [
    fixed,
    'amount',
    { balance: '200', amount: '101' },
    { code: 'errors.amount-exceeds-limit', amount: '100', asset: 'btc' },
  ],
  [EarnFixedDepositSchema('1', '0', 'btc'), 'amount', { balance: '200', amount: '101' }, undefined],
  [EarnWithdrawSchema('1', 'btc'), 'balance', { balance: '', amount: '1' }, 'errors.required'],
  [UseCreditSchema, 'amount', { balance: '10', amount: '10.01' }, 'errors.insufficient-collateral'],
  [confirmationOpenCreditLineSchema, 'agree', { agree: false }, 'errors.required'],
])('%#: %s %j', (schema, field, values, message) => {
  // An expected undefined means that the field has no error, whatever the other fields have.
  // Messages about amounts are objects, hence the comparison by content.
  expect(validate(schema, values)[field]).toEqual(message)
})

test('errors come in the order of the fields', () => {
  // All three fields fail here: both passwords are absent and the token is too short. `token`
  // comes last because `shape` adds it to the finished password schema.
  expect(Object.keys(validate(changePasswordTfaSchema, { token: '1' }))).toEqual([
    'current_password',
    'new_password',
    'token',
  ])
})
