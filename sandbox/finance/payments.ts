/*
 * Creates payments, keeps them in the user's history and moves the wallet balance as their status
 * changes. announceDeposit enters a deposit without touching the balance, which setPaymentStatus
 * credits on completion. sendWithdrawal debits the wallet at once, and setPaymentStatus refunds
 * the amount if the payment closes in another status than completed. An entered payment has an
 * entry in world.waits under the same id, removed when the payment closes. paymentView derives
 * what the client sees beyond the stored fields.
 */
import { createHash } from 'node:crypto'

import { move } from '../wallets/wallet.ts'
import { Decimal, plain } from '../world/money.ts'
import { convert } from '../world/prices.ts'
import type { Gate, Payment, Terms, User, World } from '../world/state.ts'
import { timeText } from '../world/state.ts'

const sha256 = (text: string): string => createHash('sha256').update(text).digest('hex')

// Prefix and number of characters after it.
const addressForms: Record<string, [string, number]> = {
  bitcoin: ['bc1q', 38],
  ethereum: ['0x', 40],
  tron: ['T', 33],
  bsc: ['0x', 40],
  ripple: ['r', 33],
  stellar: ['G', 55],
  solana: ['', 44],
  cardano: ['addr1', 58],
  litecoin: ['ltc1q', 38],
  polkadot: ['1', 46],
}

/** The address of a user on a network; it never changes. */
export function depositAddress(user: string, gate: string): string {
  // A network missing from the table gets no prefix and 40 characters.
  const [prefix, length] = addressForms[gate] ?? ['', 40]
  // The hash has 64 hex digits, so it covers the longest length in the table, 58.
  const digits = sha256(`${user}:${gate}`).slice(0, length)
  if (gate !== 'stellar') return prefix + digits.replaceAll('0', '1')
  // Each hex digit becomes a letter from A to P: 0 gives code 65, A, and f gives 65 + 15 = 80, P.
  return prefix + digits.replace(/./g, (digit) => String.fromCharCode(65 + parseInt(digit, 16)))
}

export const gatesOf = (terms: Terms, asset: string): Gate[] =>
  Object.values(terms.assets[asset]?.gates ?? {})

export const defaultGate = (terms: Terms, asset: string): Gate | undefined =>
  gatesOf(terms, asset).find((gate) => gate.network.default)

export const isOpen = (payment: Payment): boolean => ['new', 'pending', 'processing'].includes(payment.status)

/** Payments are numbered per user, in order of time; requests that were never confirmed keep their number. */
export function newPayment(
  world: World,
  user: User,
  payment: Pick<Payment, 'type' | 'amount' | 'fee' | 'details'> & { asset: string; gate: Gate },
): Payment {
  // The asset and gate objects are taken out here so that the payment stores just the currency
  // code and the gate's name.
  const { asset, gate, ...rest } = payment
  // A withdrawal awaiting confirmation is not in user.payments yet. Without the requests here, its
  // number would be given out twice.
  const former = [
    ...user.payments,
    ...world.withdrawalRequests.filter((r) => r.user === user.id).map((r) => r.payment),
  ]
  // For p7-3 the part after the hyphen is 3, so the next id is p7-4; with no former payments the 0
  // makes the first number 1. User ids must not contain a hyphen, or the wrong part is read.
  const last = Math.max(0, ...former.map(({ public_id }) => Number(public_id.split('-')[1])))
  return {
    public_id: `p${user.id}-${last + 1}`,
    ...rest,
    currency: asset.toLowerCase(),
    created_at: timeText(world.now),
    status: 'pending',
    method: gate.type === 'manual' ? 'crypto' : gate.type,
    gate: gate.name,
  }
}

/**
 * Leaves the balance alone; the callers decide whether money moves now or later.
 */
function enter(world: World, user: User, payment: Payment) {
  user.payments.push(payment)
  world.waits.push({
    user: user.id,
    member: 'payments',
    id: payment.public_id,
    since: world.now,
    lasts: 'payment',
  })
}

export function announceDeposit(
  world: World,
  user: User,
  asset: string,
  amount: Decimal,
  gate: Gate,
): Payment {
  const details = gate.type === 'manual' ? { confirmation: 0 } : {}
  const payment = newPayment(world, user, {
    type: 'deposit',
    amount: plain(amount),
    fee: '0',
    details,
    asset,
    gate,
  })
  enter(world, user, payment)
  return payment
}

const reference = (payment: Payment) => (payment.method === 'crypto' ? '' : 'SANDBOX')

/** The amount leaves the wallet now and reaches its goal later. */
export function sendWithdrawal(world: World, user: User, payment: Payment): void {
  // Payments keep the currency in lower case, while the terms and the wallet calls here use upper
  // case.
  const asset = payment.currency.toUpperCase()
  const amount = new Decimal(payment.amount)
  // An asset without a rate to EUR adds nothing to the used limit.
  const value = convert(world.terms, amount, asset, 'EUR') ?? new Decimal(0)
  user.withdrawals.used = plain(value.plus(user.withdrawals.used))
  // The payment was created with the request, so its time is set again to the moment the money
  // leaves.
  payment.created_at = timeText(world.now)
  enter(world, user, payment)
  move(world, user, asset, amount.negated(), {
    short: 'Withdrawal',
    long: 'Withdrawal to an external account',
    operation: payment.public_id,
    reference: reference(payment),
    status: 'pending',
    fee: { value: payment.fee, asset },
    payment: payment.public_id,
  })
}

/** Moves an open payment on; balance and transactions follow. */
export function setPaymentStatus(
  world: World,
  user: User,
  payment: Payment,
  status: Payment['status'],
): void {
  // The status must be set first, because isOpen reads it from the payment.
  payment.status = status
  const open = isOpen(payment)
  if (!open)
    world.waits = world.waits.filter((wait) => wait.user !== user.id || wait.id !== payment.public_id)

  const asset = payment.currency.toUpperCase()
  const reason = { operation: payment.public_id, reference: reference(payment), payment: payment.public_id }
  if (payment.type === 'deposit') {
    // Until completion a deposit changes nothing but its status. A call with completed credits the
    // amount each time, so the payment passed in must still be open.
    if (status !== 'completed') return
    const target = world.terms.assets[asset]?.gates[payment.gate]?.deposit.confirmations_target
    if (target) payment.details.confirmation = target
    move(world, user, asset, new Decimal(payment.amount), {
      short: 'Deposit',
      long: 'Deposit to your wallet',
      ...reason,
    })
    return
  }
  const sent = user.transactions.find((entry) => entry.payment_public_id === payment.public_id)
  // Closed in another way than completed: pending is still open and completed is a success, so
  // neither leads to a refund.
  const failed = !open && status !== 'completed'
  if (sent)
    sent.status = failed ? 'failed' : status === 'processing' || status === 'completed' ? status : 'pending'
  if (failed)
    move(world, user, asset, new Decimal(payment.amount), {
      short: 'Refund',
      long: 'Refund of a withdrawal',
      ...reason,
    })
}

/** A payment as the client reads it. */
export function paymentView(terms: Terms, user: User, payment: Payment, origin: string) {
  const network = terms.networks[payment.gate]?.network
  const crypto = payment.method === 'crypto'
  const deposit = crypto && payment.type === 'deposit'
  const gate = terms.assets[payment.currency.toUpperCase()]?.gates[payment.gate]
  // The stored details are spread last and win over the defaults: a withdrawal's own address
  // replaces the null, and a deposit's confirmation count does the same. The txid is a hash of the
  // payment id, so it is the same on each reading.
  return {
    ...payment,
    network:
      crypto && network
        ? { display_name: network.display_name, display_full_name: network.display_full_name }
        : null,
    details: {
      address: deposit ? depositAddress(user.id, payment.gate) : null,
      txid: crypto ? sha256(payment.public_id) : null,
      hash: null,
      block_explorer_link: crypto ? `${origin}/sandbox/pages/transaction?id=${payment.public_id}` : null,
      confirmation: null,
      confirmations_target: deposit ? (gate?.deposit.confirmations_target ?? null) : null,
      ...payment.details,
    },
  }
}
