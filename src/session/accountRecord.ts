import { UnknownError } from '@/core/errors'

export const verificationStatuses = ['verified', 'pending', 'unverified', 'rejected'] as const
export const documentExpiryStatuses = ['expiring_soon', 'expired'] as const
export const accountTypes = ['personal', 'corporate'] as const

export type VerificationStatus = (typeof verificationStatuses)[number]
export type DocumentExpiryStatus = (typeof documentExpiryStatuses)[number]
export type AccountType = (typeof accountTypes)[number]

/** The signed-in account as the server tells it; also what the phone keeps for the next launch. */
export interface AccountRecord {
  id: string
  /** "totp" with an authenticator app, "disabled" without a second factor. */
  tfa: string | null
  email: string | null
  name: string | null
  country: string | null
  ip: string | null
  verification: VerificationStatus | null
  document_expiry: DocumentExpiryStatus | null
  /** Unix time in seconds. */
  registered: number | null
  account_type: AccountType | null
  intercom_signature: string | null
  intercom_ios_signature: string | null
  intercom_android_signature: string | null
  interest_account_corporate: boolean
  sumsub_enabled: boolean
  lang: string | null
}

/** Reads an answer. Whatever is missing or unknown is null; without an id it is no account and the call fails. */
export function readAccountRecord(answer: unknown): AccountRecord {
  const fields: Record<string, unknown> = typeof answer === 'object' && answer !== null ? { ...answer } : {}
  const text = (name: string) => {
    const value = fields[name]
    return typeof value === 'string' ? value : null
  }
  const oneOf = <Value extends string>(name: string, values: readonly Value[]) =>
    values.find((value) => value === fields[name]) ?? null

  const id = fields.id || fields.userId
  if (typeof id !== 'string' && typeof id !== 'number') throw new UnknownError()

  return {
    id: String(id),
    tfa: text('tfa'),
    email: text('email'),
    name: text('name'),
    country: text('country'),
    ip: text('ip'),
    verification: oneOf('verification', verificationStatuses),
    document_expiry: oneOf('document_expiry', documentExpiryStatuses),
    registered: typeof fields.registered === 'number' ? fields.registered : null,
    account_type: oneOf('account_type', accountTypes),
    intercom_signature: text('intercom_signature'),
    intercom_ios_signature: text('intercom_ios_signature'),
    intercom_android_signature: text('intercom_android_signature'),
    interest_account_corporate: fields.interest_account_corporate === true,
    sumsub_enabled: fields.sumsub_enabled === true,
    lang: text('lang'),
  }
}
