/*
 * Takes a withdrawal from the user's wish through its confirmation steps to the debit.
 * requestWithdrawal checks the wish and parks a payment in world.withdrawalRequests with the steps
 * still to do. For each step, findRequest must fetch the request before completeStep strikes the
 * step off. Once no steps are left, proceed checks the funds again, sends the payment and drops
 * the request; until then the wallet is untouched.
 */
import { defaultGate, depositAddress, gatesOf, newPayment, sendWithdrawal } from './payments.ts'
import { checkRecipient, destinationOf, type Recipient } from '../address-book/recipients.ts'
import { checkWhitelisted } from '../address-book/whitelisting.ts'
import { Refusal } from '../machinery/refusal.ts'
import { demandFunds } from '../wallets/wallet.ts'
import { findSecret, forgetSecrets, sendCode } from '../world/mail.ts'
import { cut, Decimal, plain } from '../world/money.ts'
import { convert } from '../world/prices.ts'
import type { Gate, Payment, Step, User, WithdrawalRequest, World } from '../world/state.ts'

/**
 * Handed to sendCode with the mailed code, and also the greatest age of a request in findRequest.
 */
const MINUTES = 15

export interface Wish {
  method: string
  currency: string
  gate?: string
  amount: Decimal
  recipient_details: Recipient
}

const untilText = (time: string): string => {
  const date = new Date(time)
  const day = date.toLocaleDateString('en-GB', {
    day: 'numeric',
    month: 'long',
    year: 'numeric',
    timeZone: 'UTC',
  })
  // Characters 11 to 15 of the ISO text are hours and minutes. Day and time are both in UTC, so
  // they agree whatever the machine's time zone.
  return `${day}, ${date.toISOString().slice(11, 16)} UTC`
}

/**
 * A missing gate passes here, and requestWithdrawal refuses it afterwards. An unknown currency
 * counts as disabled.
 */
function checkOpen(world: World, user: User, { currency }: Wish, gate: Gate | undefined) {
  const closed = gate && (!gate.network.enabled || !gate.withdraw.enabled || gate.withdraw.deactivate)
  if (!world.terms.assets[currency]?.withdrawal_enabled || closed || user.withdrawals.disabled)
    throw new Refusal('withdrawal_disabled')
  const hold = user.withdrawals.hold_until
  if (hold && Date.parse(hold) > world.now)
    throw new Refusal('withdrawal_hold_error', { params: { expired_at: untilText(hold) } })
}

function refuseOwnAddress(world: World, user: User, { wallet_address }: Recipient) {
  // The user's address on each known network is compared, not just the one of the chosen gate.
  if (Object.keys(world.terms.networks).some((name) => depositAddress(user.id, name) === wallet_address))
    throw new Refusal('withdrawal_to_own_deposit_error', { field: 'wallet_address' })
}

function checkFunds(world: World, user: User, asset: string, amount: Decimal) {
  demandFunds(user, asset, amount)

  const { max, used } = user.withdrawals
  const value = convert(world.terms, amount, asset, 'EUR') ?? new Decimal(0)
  // With a max of 1000 and 400 used, a value of 600 still passes and 601 is refused. The refusal
  // names the whole limit, 1000, and not the 600 that were left.
  if (value.greaterThan(new Decimal(max).minus(used))) {
    const limit = convert(world.terms, new Decimal(max), 'EUR', asset) ?? new Decimal(0)
    throw new Refusal('withdrawal_limit_exceeded', {
      params: {
        limit: plain(cut(limit, world.terms.assets[asset]?.decimals ?? 2)),
        currency: asset,
        equivalent_limit: plain(new Decimal(max)),
        equivalent_currency: 'EUR',
      },
    })
  }
}

/** What the service keeps of a withdrawal. */
export function withdrawalFee({ withdraw }: Gate, amount = new Decimal(0)): string {
  // At 0.3 percent, a base of 0.5 and two decimals, an amount of 12.34 gives 0.03702 + 0.5 =
  // 0.53702, rounded up to 0.54. Without an amount just the base fee remains.
  const share = amount.times(withdraw.fee_percent).div(100)
  return plain(share.plus(withdraw.fee_base).toDecimalPlaces(withdraw.decimals, Decimal.ROUND_UP))
}

/** Begins the next step, or ends it all: nothing moves before, and by then the money may be gone. */
function proceed(world: World, user: User, request: WithdrawalRequest, steps: Step[]): void {
  const { payment } = request
  if (steps.length === 0) {
    // Balance and limit may have changed since the request. If this throws, the request stays in
    // the list with its steps as they were, so the last step can be tried again.
    checkFunds(world, user, payment.currency.toUpperCase(), new Decimal(payment.amount))
    sendWithdrawal(world, user, payment)
    // Dropped after sending, when the payment is already in user.payments, so its number stays
    // known to newPayment throughout.
    world.withdrawalRequests = world.withdrawalRequests.filter((other) => other !== request)
  }
  // The code is mailed when the email step becomes the first in line, and its purpose ties it to
  // this payment.
  if (steps[0] === 'email') sendCode(world, user, 'withdrawal', MINUTES, { purpose: payment.public_id })
  request.steps = steps
}

export function requestWithdrawal(world: World, user: User, wish: Wish) {
  const { currency, amount, method, recipient_details: to } = wish
  const gates = gatesOf(world.terms, currency)
  const gate =
    wish.gate === undefined
      ? defaultGate(world.terms, currency)
      : gates.find(({ name }) => name === wish.gate)
  checkOpen(world, user, wish, gate)
  const methods = gates.map(({ type }) => (type === 'manual' ? 'crypto' : type))
  if (!methods.some((one) => one === method)) throw new Refusal('invalid_withdrawal_method')
  // Checked after the method, so an asset without any gates is reported as an invalid method.
  if (!gate) throw new Refusal('invalid_gate')
  checkRecipient(world, gate, to)
  refuseOwnAddress(world, user, to)
  checkWhitelisted(user, destinationOf(currency, gate, to))
  if (amount.lessThan(gate.withdraw.minimal_amount))
    throw new Refusal('too_small_amount', { field: 'amount' })
  checkFunds(world, user, currency, amount)

  const payment: Payment = newPayment(world, user, {
    type: 'withdrawal',
    amount: plain(amount),
    fee: withdrawalFee(gate, amount),
    details: gate.type === 'manual' ? { address: to.wallet_address } : {},
    asset: currency,
    gate,
  })
  const usual: Step[] = user.tfa === 'totp' ? ['totp', 'email'] : ['email']
  // Steps set on the user replace the usual ones. An empty list is kept too, and the withdrawal is
  // then sent at once.
  const steps = [...(user.withdrawals.steps ?? usual)]
  const request: WithdrawalRequest = { payment, user: user.id, steps, since: world.now }
  // Must come before proceed, which removes the request again when there are no steps.
  world.withdrawalRequests.push(request)
  proceed(world, user, request, steps)
  return {
    payment_id: payment.public_id,
    payment_confirmed: steps.length === 0,
    tfa_require: steps.includes('totp'),
    email_confirmation_required: steps.includes('email'),
  }
}

/** The request that waits for this very step. */
export function findRequest(world: World, user: User, id: string | undefined, step: Step): WithdrawalRequest {
  const request = world.withdrawalRequests.find((one) => one.user === user.id && one.payment.public_id === id)
  // The step has to be the first one left, which enforces the order. A request exactly 15 minutes
  // old still holds.
  if (!request || request.steps[0] !== step || world.now - request.since > MINUTES * 60_000)
    throw new Refusal('create_withdrawal_request_process_expired')
  return request
}

/** The code mailed for a request, while it holds. */
export const mailedCode = (world: World, user: User, { payment }: WithdrawalRequest): string | undefined => {
  const secret = findSecret(world, user, 'withdrawal')
  // A code mailed for another withdrawal does not count for this one.
  return secret?.purpose === payment.public_id ? secret.value : undefined
}

/**
 * Checks no code itself; the caller must have done so.
 */
export function completeStep(world: World, user: User, request: WithdrawalRequest): void {
  const [done, ...left] = request.steps
  proceed(world, user, request, left)
  // The code is forgotten after proceed, so a refusal for lack of funds leaves it usable for
  // another try.
  if (done === 'email') forgetSecrets(world, user, 'withdrawal')
}
