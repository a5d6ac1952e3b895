import { Refusal } from '../machinery/refusal.ts'
import { Decimal, plain } from '../world/money.ts'
import type { Transaction, User, World } from '../world/state.ts'
import { timeText } from '../world/state.ts'

interface Reason {
  /** What the app shows in lists and on the transaction's page. */
  short: string
  long: string
  /** Id of the operation, payment or card transaction behind it. */
  operation: string
  reference?: string
  status?: Transaction['status']
  fee?: Transaction['fee']
  card?: string
  payment?: string
}

export const balanceOf = (user: User, asset: string): Decimal => new Decimal(user.balances[asset] ?? 0)

export function demandFunds(user: User, asset: string, amount: Decimal): void {
  const balance = balanceOf(user, asset)
  if (amount.greaterThan(balance))
    throw new Refusal('insufficient_funds_error', {
      field: 'amount',
      params: { got: plain(balance), c: asset, more: plain(amount.minus(balance)) },
    })
}

/** The one way to change a balance: it leaves its transaction behind. Takes off when the amount is negative. */
export function move(world: World, user: User, asset: string, amount: Decimal, reason: Reason): void {
  user.balances[asset] = plain(balanceOf(user, asset).plus(amount))
  user.transactions.push({
    type: amount.isNegative() ? 'debit' : 'credit',
    status: reason.status ?? 'completed',
    amount: plain(amount),
    currency: asset,
    created_at: timeText(world.now),
    details: { short: reason.short, long: reason.long },
    meta: [
      { label: 'Operation ID', value: reason.operation },
      { label: 'Reference', value: reason.reference ?? '' },
    ],
    fee: reason.fee ?? null,
    card_transaction_id: reason.card ?? null,
    payment_public_id: reason.payment ?? null,
  })
}

/** Records by their time, the newest first; of the same moment the one that was written last. */
export const newestFirst = <T extends { created_at: string }>(records: T[]): T[] =>
  records.toReversed().sort((a, b) => b.created_at.localeCompare(a.created_at))
