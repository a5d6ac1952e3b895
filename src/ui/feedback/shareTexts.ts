import { i18n, type MessageKey } from '@/i18n/i18n'

/** One line per value that is there, each behind its label. */
function lines(entries: { label: MessageKey; value: unknown }[]): string {
  return entries
    .filter(({ value }) => typeof value === 'string' && value.trim() !== '')
    .map(({ label, value }) => `${i18n.t(label)}: ${value}`)
    .join('\n')
}

export interface AddressExtras {
  memo?: string | null
  tag?: string | null
}

/** Where to send an asset, for whoever is going to send it. */
export function walletAddressText(
  address: string,
  asset: string,
  network: string,
  { memo, tag }: AddressExtras = {},
): string {
  return lines([
    { label: 'deposit-screen.fields.asset', value: asset },
    { label: 'deposit-screen.fields.network', value: network },
    { label: 'deposit-screen.fields.address', value: address },
    { label: 'deposit-screen.fields.memo', value: memo },
    { label: 'deposit-screen.fields.tag', value: tag },
  ])
}

/** Bank details as the server answers them. */
export type BankDetails = Readonly<Record<string, unknown>>
export type PaymentMethod = 'sepa' | 'swift' | 'fps'

type BankFieldKey =
  | 'beneficiary_name'
  | 'beneficiary_address'
  | 'account_number'
  | 'iban'
  | 'sort_code'
  | 'bic'
  | 'swift'
  | 'bank_name'
  | 'bank_address'
  | 'reference_id'

export interface BankField {
  key: BankFieldKey
  /** In place of the field's usual label. */
  label?: MessageKey
}

const bankFields: BankField[] = [
  { key: 'beneficiary_name' },
  { key: 'beneficiary_address' },
  { key: 'account_number' },
  { key: 'iban' },
  { key: 'bic' },
  { key: 'swift' },
  { key: 'bank_name' },
  { key: 'bank_address' },
  { key: 'reference_id' },
]

export function bankDetailsText(
  details: BankDetails,
  asset: string,
  method: PaymentMethod,
  fpsFields: readonly BankField[] = [],
): string {
  const shown = method === 'fps' ? details : withoutRepetition(details, method)
  const fields = method === 'fps' ? fpsFields : bankFields
  return lines([
    { label: 'deposit-screen.fields.asset', value: asset },
    { label: 'deposit-screen.fields.payment-method', value: i18n.t(`payment-names.${method}`) },
    ...fields.map(({ key, label }) => ({
      label: label ?? (`deposit-screen.payment-address.${key}` as const),
      value: shown[key],
    })),
  ])
}

/** Banks answer the same number under two names: an IBAN as account number, a BIC as SWIFT code. */
function withoutRepetition(details: BankDetails, method: PaymentMethod): BankDetails {
  const swift = details.swift || (method === 'swift' ? details.bic : undefined)
  return {
    ...details,
    account_number: bare(details.account_number) === bare(details.iban) ? undefined : details.account_number,
    bic: details.bic === swift ? undefined : details.bic,
    swift,
  }
}

function bare(value: unknown): string {
  return String(value ?? '')
    .replace(/\s/g, '')
    .toUpperCase()
}
