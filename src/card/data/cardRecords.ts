import {
  filledText,
  identifier,
  list,
  money,
  nullable,
  oneOf,
  optional,
  orElse,
  record,
  text,
  textOrEmpty,
  time,
  webAddress,
  type Read,
} from '@/core/api/readers'

// A state that the app does not know is read as null: the card or the payment is still shown, without a mark.

const cardStatus = oneOf(['ACTIVE', 'FROZEN', 'BLOCKED', 'DELETED', 'EXPIRED'])
export type CardStatusOut = Read<typeof cardStatus>

export const card = record({
  id: identifier,
  status: nullable(cardStatus),
  last4: textOrEmpty,
  type: orElse(filledText, 'VIRTUAL'),
  /** Its asset names the wallet that funds the card. */
  balance: optional(money),
})
export type CardOut = Read<typeof card>

export const cardDetails = record({
  last4: textOrEmpty,
  status: nullable(cardStatus),
  balance: optional(money),
  expiry_at: textOrEmpty,
  /** The phone wallets that hold the card. */
  token_wallets: orElse(list(record({ wallet: text })), []),
})
export type CardDetailsOut = Read<typeof cardDetails>

const applicationStatus = oneOf([
  'NEEDS_VERIFICATION',
  'COUNTRY_NOT_ALLOWED',
  'NOT_NEEDED',
  'NEEDS_APPLICATION',
  'APPROVED',
  'FAILED',
  'ACTION_REQUIRED',
  'IN_PROGRESS',
])
export type ApplicationStatusOut = Read<typeof applicationStatus>

const applicationSubstatus = oneOf([
  'APPROVED',
  'PENDING',
  'MANUAL_REVIEW',
  'NEEDS_INFORMATION',
  'NEEDS_VERIFICATION',
  'DENIED',
  'LOCKED',
  'CANCELED',
  'NOT_STARTED',
  'TOS_NOT_ACCEPTED',
])

export const cardApplication = record({
  status: nullable(applicationStatus),
  substatus: nullable(applicationSubstatus),
  occupations: orElse(list(record({ code: filledText, description: filledText })), []),
  /** How the making of the card goes, once the application is approved. */
  card_result: optional(record({ status: oneOf(['PENDING', 'COMPLETED', 'FAILED']) })),
  /** The issuer's page for what the user still has to do. */
  application_completion_link: optional(webAddress),
})
export type CardApplicationOut = Read<typeof cardApplication>

const transactionType = oneOf(['PAYMENT', 'REFUND'])
export type TransactionTypeOut = Read<typeof transactionType>

const transactionStatus = oneOf(['PENDING', 'VOID', 'DECLINED', 'CLEARED'])
export type TransactionStatusOut = Read<typeof transactionStatus>

const transactionEvent = oneOf(['AUTHORIZATION', 'CONFIRMATION', 'CLEARING', 'DECLINE', 'REVERSAL', 'REFUND'])
export type TransactionEventOut = Read<typeof transactionEvent>

const historyEntry = record({
  event: transactionEvent,
  created_at: nullable(time),
  bill_value: money,
  transaction_value: money,
})
export type StatusHistoryEntry = Read<typeof historyEntry>

/** Amounts come without a sign: the type tells their direction. */
const transactionLine = {
  transaction_id: identifier,
  type: transactionType,
  status: nullable(transactionStatus),
  merchant_name: textOrEmpty,
  created_at: nullable(time),
  /** In the card's currency. */
  bill_value: money,
  /** In the merchant's currency. */
  transaction_value: money,
}

export const cardTransaction = record(transactionLine)
export type CardTransactionOut = Read<typeof cardTransaction>

export const cardTransactionDetails = record({
  ...transactionLine,
  /** Taken from the funding wallet. */
  wallet_value: money,
  fee: optional(money),
  card: orElse(record({ id: orElse(identifier, ''), last4: textOrEmpty }), { id: '', last4: '' }),
  decline_reason_message: textOrEmpty,
  status_history: orElse(list(historyEntry), []),
})
export type CardTransactionDetailsOut = Read<typeof cardTransactionDetails>

export const cardPreview = record({ operation_id: identifier, card_price: money })
export type CardPreviewOut = Read<typeof cardPreview>

export const reissuePreview = record({ operation_id: identifier, reissue_price: money })
export type ReissuePreviewOut = Read<typeof reissuePreview>

export const spendLimit = record({ amount: money, frequency: orElse(text, 'DAILY') })
export type SpendLimitOut = Read<typeof spendLimit>

/** Both in Base64; `data` is the ciphertext followed by its tag. */
const encryptedSecret = record({ iv: text, data: text })
export type EncryptedCardSecret = Read<typeof encryptedSecret>

export const pageReveal = record({ access_url: (address) => (address ? webAddress(address) : '') })
export const encryptedReveal = record({ encrypted_pan: encryptedSecret, encrypted_cvc: encryptedSecret })
export type CardRevealOut = Read<typeof pageReveal> | Read<typeof encryptedReveal>

/** Whether the issuer shows the card on a page of its own, in place of sending its data. */
export function isUrlResponse(answer: object): answer is Read<typeof pageReveal> {
  return 'access_url' in answer
}
