import { object } from 'yup'

import type { GateCommonConfig } from '@/wallet/data/finance/FinanceAPI'

import {
  amount,
  atLeast,
  authenticatorCode,
  destinationTag,
  emailCode,
  iban,
  memo,
  requiredText,
  sortCode,
  ukAccountNumber,
  untrimmedEmailCode,
} from './rules'
import { requiredErrors, type ValidationMessage } from './validation'

/** The amount of a deposit by bank. */
export function amountMinSchema(minimum: string, asset: string) {
  return object({ amount: atLeast(minimum, asset, 'errors.amount-min-deposit') })
}
export const amountInitialErrors = requiredErrors('amount')

/** What a crypto withdrawal is checked against; all but the asset go by the chosen network. */
export interface WithdrawalTerms {
  asset: string
  minimum: string | null
  pattern: RegExp
  /** The address is one of the address book, saved for another network. */
  networkSwitched: boolean
}

/** An asset without a destination tag leaves that field empty. */
export function withdrawalCryptoSchema({ asset, minimum, pattern, networkSwitched }: WithdrawalTerms) {
  return object({
    amount: minimum ? atLeast(minimum, asset, 'errors.amount-min') : amount,
    destination_tag: destinationTag,
    wallet_address: requiredText
      .test('network', 'type_warning' satisfies ValidationMessage, () => !networkSwitched)
      .matches(pattern, 'errors.wallet-address' satisfies ValidationMessage),
  })
}
export const withdrawalCryptoInitialErrors = requiredErrors('amount', 'wallet_address')

export type BankMethod = 'sepa' | 'swift' | 'fps'

/** A withdrawal to a bank account. The holder's name is that of the account: it only has to be there. */
export function withdrawalSepaSchema(minimum: string, asset: string, method: BankMethod = 'sepa') {
  return object({
    amount: atLeast(minimum, asset, 'errors.amount-min'),
    firstName: requiredText,
    ...(method === 'fps' ? { accountNumber: ukAccountNumber, sortCode } : { iban }),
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

/** What the addresses of a network look like. */
export function addressPattern(gate: GateCommonConfig | undefined): RegExp {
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
