/*
 * Pins the exact text built for sharing wallet addresses and bank accounts: one "label: value"
 * line per present value, in a fixed order. The expected strings hold the English labels, so
 * rewording or reordering fails here too.
 */
import { bankDetailsText, walletAddressText } from './shareTexts'

test('leaves out what an address does not have', () => {
  expect(walletAddressText('rXRP', 'XRP', 'XRP Ledger', { memo: ' ', tag: '77' })).toBe(
    'Asset: XRP\nNetwork: XRP Ledger\nAddress: rXRP\nTag: 77',
  )
})

test('says each number of a bank account once', () => {
  const account = {
    beneficiary_name: 'Anna Berg',
    iban: 'LT461000000000100101',
    bic: 'SANDLT22XXX',
    reference_id: '',
  }
  // Without spaces and in capitals the account number equals the IBAN, so only the IBAN line
  // stays; the empty `reference_id` leaves none.
  expect(bankDetailsText({ ...account, account_number: 'lt46 1000 0000 0010 0101' }, 'EUR', 'sepa')).toBe(
    'Asset: EUR\nPayment Method: SEPA\nBeneficiary Name: Anna Berg\nAccount Number (IBAN): LT461000000000100101\nBIC: SANDLT22XXX',
  )
  const swift = bankDetailsText(account, 'EUR', 'swift')
  // For SWIFT the BIC fills the missing `swift` value and then drops out as its duplicate.
  expect(swift).toContain('SANDLT22XXX')
  expect(swift).not.toContain('BIC:')
})

test('shares the fields of a British account under the labels of its screen', () => {
  const fields = [
    { key: 'account_number', label: 'deposit-screen.payment-address.account_number-fps' },
    { key: 'sort_code' },
  ] as const
  // `sort_code` brings no label of its own and takes the usual one for its key.
  expect(bankDetailsText({ account_number: '31100101', sort_code: '601613' }, 'GBP', 'fps', fields)).toBe(
    'Asset: GBP\nPayment Method: FPS\nAccount Number: 31100101\nSort Code: 601613',
  )
})
