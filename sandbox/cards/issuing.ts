/*
 * Looks up, shows and issues cards. issueCard puts a new card into a user's list: it demands the
 * fee, builds the record with newCard and then books the charge. A card has no balance of its own;
 * the views read that of the wallet it names, so a user's cards on the same wallet show the same
 * amount.
 */
import { randomInt } from 'node:crypto'

import type { Card, CardIntent } from './records.ts'
import { Refusal } from '../machinery/refusal.ts'
import { balanceOf, move } from '../wallets/wallet.ts'
import { Decimal, plain } from '../world/money.ts'
import type { User, World } from '../world/state.ts'

const WALLETS = ['USDC', 'USDT']
const FIRST_LAST4 = 4243
const VALID_YEARS = 3

/**
 * Takes exactly one asset, in upper or lower case: ['usdt'] gives 'USDT', while an empty list, two
 * assets or an asset outside WALLETS are refused.
 */
export function walletOf(assets: string[]): string {
  const wallet = assets[0]?.toUpperCase() ?? ''
  if (assets.length !== 1 || !WALLETS.includes(wallet)) throw new Refusal('invalid_card_currency')
  return wallet
}

export function findCard(user: User, id: string): Card {
  const card = user.cards.find((one) => one.id === id)
  if (!card) throw new Refusal('object_doesnt_exists')
  return card
}

export const balanceView = (user: User, { wallet }: Card) => ({
  asset: wallet,
  amount: plain(balanceOf(user, wallet)),
})

export function cardView(user: User, card: Card) {
  const { id, status, last4, type } = card
  return { id, status, last4, type, balance: balanceView(user, card) }
}

export const canPay = (user: User, wallet: string, fee: string): boolean =>
  balanceOf(user, wallet).greaterThanOrEqualTo(fee)

export function demandFee(user: User, wallet: string, fee: string): void {
  if (!canPay(user, wallet, fee))
    throw new Refusal('INSUFFICIENT_FUNDS', { message: `Not enough ${wallet} for the card fee.` })
}

export const newCard = (
  id: string,
  last4: string,
  expiry_at: string,
  cvc: string,
  intent: CardIntent,
): Card => ({
  id,
  status: 'ACTIVE',
  last4,
  type: 'VIRTUAL',
  name: intent.name,
  wallet: intent.wallet,
  expiry_at,
  pan: `411111111111${last4}`,
  cvc,
  pin: null,
  limits: [],
  token_wallets: [],
  reveal: 'encrypted',
})

function freeLast4(world: World): string {
  // Last digits are unique across all users of the world, ended cards included. With 4240 to 4242
  // taken, the next is 4243.
  const taken = new Set(world.users.flatMap(({ cards }) => cards.map(({ last4 }) => last4)))
  let number = FIRST_LAST4
  while (taken.has(String(number))) number++
  return String(number)
}

function expiry(now: number): string {
  const date = new Date(now)
  // getUTCMonth starts at 0, hence the 1. A card issued in September 2026 gets 9 and 2029 % 100,
  // which makes "09/29".
  const parts = [date.getUTCMonth() + 1, (date.getUTCFullYear() + VALID_YEARS) % 100]
  return parts.map((part) => String(part).padStart(2, '0')).join('/')
}

/** Takes the fee and adds the card. */
export function issueCard(world: World, user: User, intent: CardIntent, fee: string): Card {
  // Nothing has been written yet, so a refusal here leaves cards and wallet untouched.
  demandFee(user, intent.wallet, fee)
  const id = `crd${user.id}-${user.cards.length + 1}`
  const cvc = String(randomInt(1000)).padStart(3, '0')
  const card = newCard(id, freeLast4(world), expiry(world.now), cvc, intent)
  user.cards.push(card)
  const charge = new Decimal(fee).negated()
  // A card without a fee leaves no movement in the wallet.
  if (!charge.isZero())
    move(world, user, card.wallet, charge, { short: 'Card fee', long: 'Virtual card fee', operation: id })
  return card
}
