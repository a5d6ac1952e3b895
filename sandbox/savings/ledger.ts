/*
 * Holds what both kinds of savings share: the checks that refuse a request, the history of each
 * tariff, and amounts shown with their worth in the user's display currency. Entries are appended
 * in order of time and turned round when a page is read.
 */
import { Refusal } from '../machinery/refusal.ts'
import { type Decimal, plain } from '../world/money.ts'
import { equivalent } from '../world/prices.ts'
import {
  type Money,
  type SavingsTransaction,
  type Terms,
  timeText,
  type User,
  type World,
} from '../world/state.ts'

/** An amount as a request names it. */
export interface Sent {
  asset: string
  amount: Decimal
}

/** The record of that id; an unknown one is refused. */
export function byId<T extends { id: string }>(records: T[], id: string): T {
  const found = records.find((one) => one.id === id)
  if (!found) throw new Refusal('object_doesnt_exists')
  return found
}

export function demandCurrency(tariff: { currency: string }, { asset }: Sent): void {
  if (asset !== tariff.currency) throw new Refusal('bad_request', { field: 'amount' })
}

export function demandMinimum(amount: Decimal, minimum: string): void {
  // An amount equal to the minimum passes.
  if (amount.lessThan(minimum)) throw new Refusal('too_small_amount', { field: 'amount' })
}

export function note(
  world: World,
  user: User,
  tariffId: string,
  type: SavingsTransaction['type'],
  sent: Sent,
): void {
  // The first entry under a tariff creates its history.
  const history = (user.savings.transactions[tariffId] ??= [])
  history.push({ type, time: timeText(world.now), amount: { asset: sent.asset, amount: plain(sent.amount) } })
}

/** One page of a history that is kept with the oldest first. */
export function page<T extends { time: string }>(history: T[], offset: number, limit: number) {
  // Entries of the same time keep the reversed order: a payout noted after its interest is shown
  // before it. The stored history isn't changed.
  const newestFirst = history.toReversed().sort((a, b) => b.time.localeCompare(a.time))
  return { transactions: newestFirst.slice(offset, offset + limit), count: history.length }
}

export function withEquivalent(terms: Terms, user: User, value: Money) {
  const worth = equivalent(terms, user, value)
  // A worth of zero is still a Decimal object and so is shown; only a missing one is passed on as
  // it is.
  return { value, equivalent: worth && { asset: user.display_currency, amount: plain(worth) } }
}
