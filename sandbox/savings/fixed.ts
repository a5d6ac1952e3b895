/*
 * Carries a fixed-term deposit from preview to maturity. previewFixed checks the request and keeps
 * a copy of the tariff with the amount under an operation id; depositFixed accepts just what
 * matches that offer, takes the money from the wallet and opens an account. A wait is queued for
 * the end of the term, when mature either pays everything back or starts another term and queues
 * the next wait. Interest is set when a term begins, so a changed tariff reaches an account only
 * by renewal.
 */
import { randomUUID } from 'node:crypto'

import { byId, demandCurrency, demandMinimum, note, type Sent, withEquivalent } from './ledger.ts'
import type { Call } from '../machinery/endpoints.ts'
import { offers, once } from '../machinery/operations.ts'
import { Refusal } from '../machinery/refusal.ts'
import { demandFunds, move } from '../wallets/wallet.ts'
import { cut, Decimal, plain } from '../world/money.ts'
import {
  type FixedAccount,
  type FixedTariff,
  type Terms,
  timeText,
  type User,
  type World,
} from '../world/state.ts'

const previews = offers<{ tariff: FixedTariff; amount: string }>('sv')

const reason = (operation: string) => ({ short: 'Savings', long: 'Fixed savings', operation })

const tariffsOf = (terms: Terms, user: User) => [...terms.savings.fixed, ...user.savings.individual_tariffs]

/**
 * 'M3' gives 3.
 */
const monthsOf = (period: string) => Number(period.slice(1))

/** The same day of a later month, or that month's last. */
function maturity(from: number, period: string): number {
  const date = new Date(from)
  const day = date.getUTCDate()
  // Day 0 of the month after the target is the target's last day. From 31 January, 'M1' lands on
  // 28 February and the day becomes min(31, 28); adding a month directly would spill into March.
  date.setUTCMonth(date.getUTCMonth() + monthsOf(period) + 1, 0)
  return date.setUTCDate(Math.min(day, date.getUTCDate()))
}

/** A term that begins now. */
function newTerm(world: World, { asset, amount }: Sent, apr: string, period: string) {
  // The rate is a yearly percentage, hence 12 times 100: 1000 at 7 for 6 months gives 42000 / 1200
  // = 35.
  const interest = cut(
    amount.times(apr).times(monthsOf(period)).div(1200),
    world.terms.assets[asset]?.decimals ?? 8,
  )
  return {
    apr,
    period,
    opened_at: timeText(world.now),
    matures_at: timeText(maturity(world.now, period)),
    principal: { value: { asset, amount: plain(amount) } },
    interest: { value: { asset, amount: plain(interest) } },
  }
}

export function awaitMaturity(world: World, user: User, { id, matures_at }: FixedAccount): void {
  // Lasting 0 from matures_at, the wait is due at the moment of maturity.
  world.waits.push({ user: user.id, member: 'savings.fixed', id, since: Date.parse(matures_at), lasts: 0 })
}

export function fixedAccount(terms: Terms, user: User, account: FixedAccount) {
  // The opening time and the tariff id are held back from the client.
  const { opened_at: _opened, tariff_id: _tariff, principal, interest, ...shown } = account
  return {
    ...shown,
    principal: withEquivalent(terms, user, principal.value),
    interest: withEquivalent(terms, user, interest.value),
  }
}

export function previewFixed(call: Call, tariffId: string, sent: Sent) {
  const tariff = byId(tariffsOf(call.world.terms, call.user), tariffId)
  demandCurrency(tariff, sent)
  demandMinimum(sent.amount, tariff.min_deposit.amount)
  const limit = new Decimal(tariff.balance_limit.amount)
  // A limit of zero means that there is none.
  if (!limit.isZero() && sent.amount.greaterThan(limit))
    throw new Refusal('exchange_limit_error', { field: 'amount' })
  return {
    apr: tariff.apr,
    period: tariff.period,
    operation_id: previews.make(call, { tariff: { ...tariff }, amount: plain(sent.amount) }),
    maturity_date: timeText(maturity(call.world.now, tariff.period)).slice(0, 10),
  }
}

interface FixedDeposit {
  tariff_id: string
  amount: Sent
  operation_id: string
  auto_renew: boolean
}

export function depositFixed(
  call: Call,
  { tariff_id, amount: sent, operation_id, auto_renew }: FixedDeposit,
): void {
  const { world, user } = call
  // A repeated operation id must not take the money twice.
  once(call, 'fixed-deposit', operation_id, () => {
    const { tariff, amount } = previews.find(call, operation_id)
    if (tariff.id !== tariff_id || tariff.currency !== sent.asset || !sent.amount.equals(amount))
      throw new Refusal('object_doesnt_exists')
    // Funds are checked before the first change, so a refusal leaves wallet and account untouched.
    demandFunds(user, sent.asset, sent.amount)
    move(world, user, sent.asset, sent.amount.negated(), reason(operation_id))
    const account: FixedAccount = {
      id: randomUUID(),
      tariff_id,
      currency: sent.asset,
      status: 'ACTIVE',
      auto_renew,
      ...newTerm(world, sent, tariff.apr, tariff.period),
    }
    user.savings.fixed.push(account)
    note(world, user, tariff_id, 'DEPOSIT', sent)
    awaitMaturity(world, user, account)
  })
}

export function mature(world: World, user: User, id: string): void {
  const account = user.savings.fixed.find((one) => one.id === id)
  // An account that is gone or already paid out is left alone.
  if (account?.status !== 'ACTIVE') return
  const { currency: asset, tariff_id, period } = account
  const principal = new Decimal(account.principal.value.amount)
  const interest = new Decimal(account.interest.value.amount)
  note(world, user, tariff_id, 'INTEREST_ACCRUAL', { asset, amount: interest })

  // A tariff that is no longer offered can't be renewed.
  const renewal = account.auto_renew && tariffsOf(world.terms, user).find((tariff) => tariff.id === tariff_id)
  if (renewal) {
    // The principal stays in the account; just the interest goes to the wallet.
    if (!interest.isZero()) move(world, user, asset, interest, reason(id))
    // Overwrites the term in place, keeping id and auto_renew. It must precede awaitMaturity,
    // which reads the new matures_at.
    Object.assign(account, newTerm(world, { asset, amount: principal }, renewal.apr, period))
    awaitMaturity(world, user, account)
  } else {
    move(world, user, asset, principal.plus(interest), reason(id))
    // Names the principal alone, as the interest has its own entry above.
    note(world, user, tariff_id, 'WITHDRAWAL', { asset, amount: principal })
    account.status = 'MATURED'
  }
}
