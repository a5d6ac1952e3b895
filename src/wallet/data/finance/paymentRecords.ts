import {
  decimal,
  filledText,
  flag,
  identifier,
  mapped,
  nullable,
  number,
  oneOf,
  optional,
  orElse,
  read,
  record,
  text,
  textOrEmpty,
  time,
  webAddress,
  type Read,
  type Reader,
} from '@/core/api/readers'

/** A deposit without the tag that it needs is lost: one that cannot be read is never taken for none. */
const tag: Reader<string | null> = (value) => {
  if (value === undefined || value === null) return null
  return value === '' ? value : identifier(value)
}

export const depositAddress = mapped(
  record({
    deposit_address: filledText,
    destination_tag: tag,
    memo: tag,
    details_alternative: nullable(filledText),
  }),
  (answer) => ({
    walletAddress: answer.deposit_address,
    destinationTag: answer.destination_tag,
    memo: answer.memo,
    detailsAlternative: answer.details_alternative,
  }),
)
export type DepositAddress = Read<typeof depositAddress>

/** Details that are ready name an account. */
export const bankDetails = mapped(
  record({
    /** Any status but "error" and "active" means that the account is still being set up. */
    status: filledText,
    beneficiary_name: optional(text),
    beneficiary_address: optional(text),
    account_number: optional(identifier),
    iban: optional(text),
    bic: optional(text),
    swift: optional(text),
    bank_name: optional(text),
    bank_address: optional(text),
    reference_id: optional(identifier),
    sort_code: optional(identifier),
  }),
  (details) => (details.status === 'active' && !details.account_number ? undefined : details),
)
export type BankDetails = Read<typeof bankDetails>

const steps = { payment_confirmed: orElse(flag, false), email_confirmation_required: orElse(flag, false) }

/** One that neither ends the withdrawal nor names a further step has not taken the code. */
export const confirmationResult = mapped(record(steps), (result) =>
  result.payment_confirmed || result.email_confirmation_required ? result : undefined,
)

/** A withdrawal that is not done yet can go on only with its id. */
export const withdrawalResult = mapped(
  record({ ...steps, payment_id: orElse(identifier, ''), tfa_require: orElse(flag, false) }),
  (result) => (result.payment_confirmed || result.payment_id ? result : undefined),
)

const paymentDetails = record({
  address: nullable(text),
  txid: nullable(text),
  hash: nullable(text),
  block_explorer_link: nullable(webAddress),
  confirmation: nullable(number),
  confirmations_target: nullable(number),
})

/** Texts that the server has left out are empty. */
export const paymentRecord = record({
  public_id: identifier,
  type: oneOf(['deposit', 'withdrawal']),
  /** Without a sign. */
  amount: decimal,
  currency: filledText,
  created_at: nullable(time),
  status: textOrEmpty,
  /** "crypto" or a bank rail. */
  method: textOrEmpty,
  gate: textOrEmpty,
  fee: orElse(decimal, ''),
  network: nullable(record({ display_name: textOrEmpty, display_full_name: textOrEmpty })),
  details: orElse(paymentDetails, read(paymentDetails, {})),
})
export type PaymentRecord = Read<typeof paymentRecord>
