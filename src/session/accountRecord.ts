import {
  filledText,
  flag,
  identifier,
  isRecord,
  list,
  mapped,
  nullable,
  number,
  oneOf,
  orElse,
  read,
  record,
  text,
  textOrEmpty,
  type Read,
  type Reader,
} from '@/core/api/readers'

const verificationStatuses = ['verified', 'pending', 'unverified', 'rejected'] as const
const documentExpiryStatuses = ['expiring_soon', 'expired'] as const
const accountTypes = ['personal', 'corporate'] as const

export type VerificationStatus = (typeof verificationStatuses)[number]
export type DocumentExpiryStatus = (typeof documentExpiryStatuses)[number]
export type AccountType = (typeof accountTypes)[number]

const account = record({
  id: identifier,
  /** "totp" with an authenticator app, "disabled" without a second factor. */
  tfa: nullable(text),
  email: nullable(text),
  name: nullable(text),
  country: nullable(text),
  ip: nullable(text),
  verification: nullable(oneOf(verificationStatuses)),
  document_expiry: nullable(oneOf(documentExpiryStatuses)),
  /** Unix time in seconds. */
  registered: nullable(number),
  account_type: nullable(oneOf(accountTypes)),
  intercom_signature: nullable(text),
  intercom_ios_signature: nullable(text),
  intercom_android_signature: nullable(text),
  interest_account_corporate: orElse(flag, false),
  sumsub_enabled: orElse(flag, false),
  lang: nullable(text),
})

/** The signed-in account as the server tells it; also what the phone keeps for the next launch. */
export type AccountRecord = Read<typeof account>

/** Whatever is missing or unknown is null; without an id it is no account. */
export const accountRecord: Reader<AccountRecord> = (answer) =>
  account(isRecord(answer) ? { ...answer, id: answer.id || answer.userId } : answer)

export const readAccountRecord = (answer: unknown) => read(accountRecord, answer)

export const appleChallenge = record({ nonce: filledText, challenge_id: identifier })

/** Handed to the phone, which would open any other app just as well. */
const authenticatorAddress = mapped(text, (value) => (/^otpauth:/i.test(value) ? value : undefined))

/** Either of the two is enough to set an authenticator up. */
export const totpSetup = mapped(
  record({ totp_secret_key: textOrEmpty, totp_provisioning_url: orElse(authenticatorAddress, '') }),
  (setup) => (setup.totp_secret_key || setup.totp_provisioning_url ? setup : undefined),
)
export type TotpSetupResponse = Read<typeof totpSetup>

export const verificationStart = record({ url: textOrEmpty, access_token: textOrEmpty })

/** A session that says little of itself is still one that its user may want to end. */
const activeSession = record({
  id: identifier,
  os: textOrEmpty,
  browser: textOrEmpty,
  ip: textOrEmpty,
  country: textOrEmpty,
  /** Unix time in seconds. */
  last_seen: nullable(number),
  is_current: orElse(flag, false),
})
export type ActiveSession = Read<typeof activeSession>

export const activeSessions = record({ sessions: list(activeSession) })
