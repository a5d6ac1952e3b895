import {
  decimal,
  filledText,
  identifier,
  list,
  nullable,
  oneOf,
  orElse,
  record,
  text,
  textOrEmpty,
  time,
  type Read,
} from '@/core/api/readers'

/** One credit or debit of the wallet. Texts that the server has left out are empty. */
export const walletTransaction = record({
  type: orElse(oneOf(['credit', 'debit']), 'credit'),
  status: textOrEmpty,
  /** With its own sign: a debit is negative. */
  amount: decimal,
  currency: filledText,
  created_at: nullable(time),
  details: orElse(record({ short: textOrEmpty, long: textOrEmpty }), { short: '', long: '' }),
  meta: orElse(list(record({ label: text, value: orElse(identifier, '') })), []),
  fee: nullable(record({ value: decimal, asset: filledText })),
  card_transaction_id: nullable(identifier),
  payment_public_id: nullable(identifier),
})
export type WalletTransaction = Read<typeof walletTransaction>
