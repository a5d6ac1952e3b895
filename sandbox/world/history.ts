/*
 * Makes the events from which a user's past is built: each pairs a moment with a function that
 * replays it through the payment and wallet functions. Nothing changes until run is called.
 * Amounts are written as text such as "0.25 BTC" and taken apart by split, while days and daily
 * spread events over several days.
 */
import { DAY } from './durations.ts'
import { Decimal, plain } from './money.ts'
import type { Payment, User, World } from './state.ts'
import {
  announceDeposit,
  defaultGate,
  depositAddress,
  newPayment,
  sendWithdrawal,
  setPaymentStatus,
} from '../finance/payments.ts'
import { move } from '../wallets/wallet.ts'

/** Something that happened to a user before the world began. */
export interface Event {
  at: string
  /**
   * Gets no time of its own, while move stamps its entries with world.now, so the clock must stand
   * at `at` when this runs.
   */
  run: (world: World, user: User) => void
}
/** "0.25 BTC" */
export type Amount = `${number} ${string}`

export const split = (amount: Amount): [Decimal, string] => {
  const [value = '', asset = ''] = amount.split(' ')
  return [new Decimal(value), asset]
}

/**
 * With `arrived` false the payment is announced but not completed.
 */
export const deposit = (at: string, amount: Amount, gate?: string, arrived = true): Event => ({
  at,
  run: (world, user) => {
    const [value, asset] = split(amount)
    // A named gate must exist for that very asset; a wrong name throws instead of falling back to
    // the default.
    const way = gate ? world.terms.assets[asset]?.gates[gate] : defaultGate(world.terms, asset)
    if (!way) throw new Error(`No way in for ${amount}`)
    const payment = announceDeposit(world, user, asset, value, way)
    if (way.type !== 'manual') user.bank[way.type] = 'active'
    if (arrived) setPaymentStatus(world, user, payment, 'completed')
  },
})

export const withdrawal = (at: string, amount: Amount, status: Payment['status'] = 'completed'): Event => ({
  at,
  run: (world, user) => {
    const [value, asset] = split(amount)
    const gate = defaultGate(world.terms, asset)
    if (!gate) throw new Error(`No way out for ${amount}`)
    const details = gate.type === 'manual' ? { address: depositAddress('outside', gate.name) } : {}
    const fee = gate.withdraw.fee_base
    const payment = newPayment(world, user, {
      type: 'withdrawal',
      amount: plain(value),
      fee,
      details,
      asset,
      gate,
    })
    sendWithdrawal(world, user, payment)
    if (gate.type !== 'manual') user.bank[gate.type] = 'active'
    // A pending one stays as sendWithdrawal left it; other statuses are set only after sending.
    if (status !== 'pending') setPaymentStatus(world, user, payment, status)
    // The day of a finished one is over.
    if (status === 'completed') user.withdrawals.used = '0'
  },
})

/** A change of the wallet that belongs to another product. */
export const entry = (
  at: string,
  amount: Amount,
  [short, long]: [string, string],
  operation: string,
  more: { card?: string; status?: 'pending'; fee?: Amount } = {},
): Event => ({
  at,
  run: (world, user) => {
    const [value, asset] = split(amount)
    // Without a fee both names stay undefined and the entry gets null. A fee is only recorded
    // here: move changes the balance by the amount alone.
    const [fee, feeAsset] = more.fee ? split(more.fee) : []
    move(world, user, asset, value, {
      short,
      long,
      operation,
      status: more.status,
      card: more.card,
      fee: fee && feeAsset ? { value: plain(fee), asset: feeAsset } : null,
    })
  },
})

export const exchange = (at: string, from: Amount, to: Amount, fee: Amount, operation: string): Event[] => {
  const text: [string, string] = ['Exchange', `Exchange of ${split(from)[1]} to ${split(to)[1]}`]
  // `from` must come without a sign, since the minus is put in front: "0.1 BTC" becomes "-0.1
  // BTC". The two entries share the operation, and the fee stands on the incoming one only.
  return [entry(at, `-${from}` as Amount, text, operation), entry(at, to, text, operation, { fee })]
}

/** The same hour of several days, from the first on: "2026-08-05T09:00". */
export const days = (from: string, count: number): string[] =>
  Array.from({ length: count }, (_, day) =>
    new Date(Date.parse(from + ':00Z') + day * DAY).toISOString().slice(0, 16),
  )

/** One a day at the same hour, from the first day on. */
export const daily = (from: string, count: number, make: (at: string, number: number) => Event[]): Event[] =>
  days(from, count).flatMap((at, day) => make(at, day + 1))
