import { object } from 'yup'

import type { GateCommonConfig } from '@/wallet/data/finance/FinanceAPI'

import { toDecimal } from '../decimal'
import {
  amount,
  atLeast,
  authenticatorCode,
  destinationTag,
  emailCode,
  iban,
  memo,
  optionalBankText,
  requiredBankText,
  requiredText,
  sortCode,
  ukAccountNumber,
  untrimmedEmailCode,
} from './rules'
import { requiredErrors, type AmountMessage, type ValidationMessage } from './validation'

/** The amount of a deposit by bank. */
export function amountMinSchema(minimum: string, asset: string) {
  return object({ amount: atLeast(minimum, asset, 'errors.amount-min-deposit') })
}
export const amountInitialErrors = requiredErrors('amount')

/** Hidden values that the rules of a crypto withdrawal read beside its fields. */
export interface WithdrawalContext {
  /** Of the chosen network, as are the next two. */
  minAmount?: string
  addressRegexp?: RegExp
  network?: string
  /** The address was picked from the address book. */
  addressFromAddressBookIsEnabled?: boolean
  addressFromAddressBook?: { wallet_address?: string; gate?: string }
}

function withdrawalAmount(minimum: string, asset: string) {
  const message: AmountMessage = { code: 'errors.amount-min', amount: minimum, asset }
  return amount.test('minimum', { ...message }, (value, { parent }) => {
    const { minAmount }: WithdrawalContext = parent
    return !minAmount || toDecimal(value).gte(toDecimal(minAmount))
  })
}

function withdrawalAddress(addressBook: boolean) {
  return requiredText
    .test('network', 'type_warning' satisfies ValidationMessage, (value, { parent }) => {
      const { addressFromAddressBookIsEnabled, addressFromAddressBook, network }: WithdrawalContext = parent
      const fromBook = addressFromAddressBookIsEnabled && value === addressFromAddressBook?.wallet_address
      return !addressBook || !fromBook || network === addressFromAddressBook?.gate
    })
    .test('address', 'errors.wallet-address' satisfies ValidationMessage, (value, { parent }) => {
      const { addressRegexp }: WithdrawalContext = parent
      return !addressRegexp || value.search(addressRegexp) !== -1
    })
}

export function withdrawalCryptoSchema(minimum: string, addressBook: boolean, asset: string) {
  return object({
    amount: withdrawalAmount(minimum, asset),
    wallet_address: withdrawalAddress(addressBook),
  })
}
export const withdrawalCryptoInitialErrors = requiredErrors('amount', 'wallet_address')

/** For assets whose addresses take a destination tag. */
export function withdrawalCryptoDestinationSchema(minimum: string, addressBook: boolean, asset: string) {
  return object({
    amount: withdrawalAmount(minimum, asset),
    destination_tag: destinationTag,
    wallet_address: withdrawalAddress(addressBook),
  })
}
export const withdrawalCryptoDestinationInitialErrors = withdrawalCryptoInitialErrors

export type BankMethod = 'sepa' | 'swift' | 'fps'

/** A withdrawal to a bank account; the holder's name is one field or two. */
export function withdrawalSepaSchema(
  minimum: string,
  asset: string,
  { fullNameOnly = false, method = 'sepa' }: { fullNameOnly?: boolean; method?: BankMethod } = {},
) {
  return object({
    amount: atLeast(minimum, asset, 'errors.amount-min'),
    firstName: requiredBankText,
    ...(fullNameOnly ? undefined : { lastName: optionalBankText }),
    ...(method === 'fps' ? { accountNumber: ukAccountNumber, sortCode } : { iban }),
    bic: optionalBankText,
  })
}

export function withdrawalSepaInitialErrors(method: BankMethod = 'sepa') {
  return method === 'fps'
    ? requiredErrors('amount', 'firstName', 'accountNumber', 'sortCode')
    : requiredErrors('amount', 'firstName', 'iban')
}

export const emailConfirmationSchema = object({ code: untrimmedEmailCode })

export const confirmWhitelistingSchema = object({ email_token: emailCode })
export const confirmWhitelistingInitialErrors = requiredErrors('email_token')

export const confirmWhitelistingTfaSchema = confirmWhitelistingSchema.shape({ token: authenticatorCode })
export const confirmWhitelistingTfaInitialErrors = requiredErrors('email_token', 'token')

const anyAddress = /./

function addressPattern(gate: GateCommonConfig | undefined): RegExp {
  try {
    return gate?.re?.re_address ? new RegExp(gate.re.re_address) : anyAddress
  } catch {
    return anyAddress
  }
}

export function AddCryptoAddressSchema(gates: Record<string, GateCommonConfig> | null) {
  return object({
    asset: requiredText,
    label: requiredText,
    network: requiredText,
    address: requiredText.test(
      'address',
      'errors.wallet-address' satisfies ValidationMessage,
      (value, { parent }) => addressPattern(gates?.[parent.network]).test(value),
    ),
    tag: destinationTag,
    memo,
  })
}
export const AddCryptoAddressErrors = requiredErrors('asset', 'label', 'address')

export const AddSepaAddressSchema = object({ asset: requiredText, label: requiredText, iban })
export const AddSepaAddressErrors = requiredErrors('asset', 'label', 'iban')

export const AddFpsAddressSchema = object({
  asset: requiredText,
  label: requiredText,
  accountNumber: ukAccountNumber,
  sortCode,
})
export const AddFpsAddressErrors = requiredErrors('asset', 'label', 'accountNumber', 'sortCode')
