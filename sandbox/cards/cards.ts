/*
 * Serves the card endpoints, whose handlers look cards and transactions up among the signed-in
 * user's own records and change them in place. A card that costs a fee takes two calls: a preview
 * stores the terms under an operation id, and the order finds them by that id, compares them and
 * has issueCard charge the stored price. Both orders run inside once, so that a repeated id
 * doesn't pay twice. Card numbers and PINs are encrypted with a session key, which takeKey accepts
 * a single time.
 */
import {
  applicationOf,
  applicationView,
  createApplication,
  decideApplication,
  intentFields,
  moveOn,
} from './applications.ts'
import { balanceView, cardView, findCard, issueCard, walletOf } from './issuing.ts'
import { cardPageUrl } from './pages.ts'
import type { Card, CardIntent } from './records.ts'
import { pinOfBlock, seal, takeKey, unseal } from './secrets.ts'
import { seedCards } from './seed.ts'
import { signedIn, verified, type Call, type Family } from '../machinery/endpoints.ts'
import { asset, count, listOf, oneOf, optional, record, text } from '../machinery/fields.ts'
import { offers, once } from '../machinery/operations.ts'
import { Refusal } from '../machinery/refusal.ts'
import { newestFirst } from '../wallets/wallet.ts'
import { parseDecimal, plain } from '../world/money.ts'

const MOST_CARDS = 3
const HIGHEST_LIMIT = 1_000_000

/**
 * Each offer keeps the price of its preview. The order charges that one, so a change of the
 * world's terms in between doesn't reach it.
 */
const orders = offers<CardIntent & { price: string }>('cp')
const reissues = offers<{ card: string; wallet: string; price: string }>('cr')

/** An endpoint that needs nothing but one of the user's cards. */
const ofCard = (run: (card: Card, call: Call) => unknown) =>
  signedIn({ card_id: text }, (call, { card_id }) => run(findCard(call.user, card_id), call))

function demandStatus(card: Card, ...allowed: Card['status'][]): void {
  if (!allowed.includes(card.status)) throw new Refusal('card_must_be_active')
}

const previewOrder = verified(intentFields, (call, { name, wallet_assets }) => {
  const wallet = walletOf(wallet_assets)
  const { price } = call.world.terms.cards
  return {
    operation_id: orders.make(call, { name, wallet, price }),
    card_price: { asset: wallet, amount: price },
  }
})

const order = verified(
  { operation_id: text, ...intentFields },
  (call, { operation_id, name, wallet_assets }) =>
    once(call, 'card-order', operation_id, () => {
      const { world, user } = call
      const offer = orders.find(call, operation_id)
      // The order must repeat what was previewed. walletOf runs on both sides, so 'usdt' and
      // 'USDT' count as the same asset.
      if (offer.name !== name || offer.wallet !== walletOf(wallet_assets))
        throw new Refusal('object_doesnt_exists')
      // A closed country gets a code of its own, ahead of the general refusal. A user without an
      // application has undefined here and is refused by the second check.
      const status = applicationOf(user)?.status
      if (status === 'COUNTRY_NOT_ALLOWED') throw new Refusal('action_restricted')
      if (status !== 'NOT_NEEDED' && status !== 'APPROVED')
        throw new Refusal('bad_request', { message: 'A card needs an approved application.' })
      // Deleted cards don't count, but frozen, blocked and expired ones do: with his seeded
      // expired and blocked cards, hugo can order just one more.
      if (user.cards.filter((card) => card.status !== 'DELETED').length >= MOST_CARDS)
        throw new Refusal('bad_request', { message: `Nobody has more than ${MOST_CARDS} cards.` })
      return { card: cardView(user, issueCard(world, user, offer, offer.price)) }
    }),
)

const previewReissue = ofCard((card, call) => {
  demandStatus(card, 'ACTIVE', 'FROZEN')
  const price = call.world.terms.cards.reissue_price
  return {
    operation_id: reissues.make(call, { card: card.id, wallet: card.wallet, price }),
    reissue_price: { asset: card.wallet, amount: price },
  }
})

const reissue = signedIn({ card_id: text, operation_id: text }, (call, { card_id, operation_id }) =>
  once(call, 'card-reissue', operation_id, () => {
    const { world, user } = call
    const former = findCard(user, card_id)
    const offer = reissues.find(call, operation_id)
    // The price was quoted in the wallet of that time. If update-wallet has changed the card's
    // asset since, the offer no longer fits and a new preview is needed.
    if (offer.card !== former.id || offer.wallet !== former.wallet) throw new Refusal('object_doesnt_exists')
    demandStatus(former, 'ACTIVE', 'FROZEN')
    // The new card comes first: if the fee can't be paid, issueCard throws and the former card
    // stays as it was. The limit of three cards isn't checked, since one card replaces another.
    const card = issueCard(world, user, former, offer.price)
    card.limits = former.limits
    former.status = 'DELETED'
    return { card: cardView(user, card) }
  }),
)

const reveal = signedIn({ card_id: text, session_id: text }, (call, { card_id, session_id }) => {
  const card = findCard(call.user, card_id)
  // Checked before the key is taken, so a refusal for a frozen card leaves the session id usable.
  demandStatus(card, 'ACTIVE')
  const key = takeKey(call.world, session_id)
  if (card.reveal === 'page') return { access_url: cardPageUrl(call, card) }
  return { encrypted_pan: seal(card.pan, key), encrypted_cvc: seal(card.cvc, key) }
})

const setPin = signedIn(
  { card_id: text, session_id: text, encrypted_pin: record({ iv: text, data: text }) },
  ({ world, user }, { card_id, session_id, encrypted_pin }) => {
    const card = findCard(user, card_id)
    // takeKey runs first. A secret or block that turns out unreadable is refused after the key has
    // been marked as used, so the next try needs a new session.
    card.pin = pinOfBlock(unseal(encrypted_pin, takeKey(world, session_id)))
  },
)

const limit = record({ amount: record({ asset, amount: text }), frequency: oneOf('DAILY') })

const setLimit = signedIn({ card_id: text, limits: listOf(limit) }, ({ user }, { card_id, limits }) => {
  const card = findCard(user, card_id)
  const [first, ...more] = limits
  const value = first && parseDecimal(first.amount.amount)
  // Accepts exactly one limit, a whole number from 1 to 1000000, both included. An empty list has
  // no first entry and is refused here too, and '1.5' fails because it isn't whole.
  if (
    !first ||
    more.length > 0 ||
    !value?.isInteger() ||
    value.lessThan(1) ||
    value.greaterThan(HIGHEST_LIMIT)
  )
    throw new Refusal('field_validation_error', { field: 'limits' })
  card.limits = [{ ...first, amount: { asset: first.amount.asset, amount: plain(value) } }]
  return { limits: card.limits }
})

const transactions = signedIn(
  { card_id: text, limit: count, offset: optional(count) },
  ({ user }, { card_id, limit, offset = 0 }) => {
    const { id } = findCard(user, card_id)
    const all = newestFirst(user.card_transactions.filter(({ card }) => card.id === id))
    // The count is taken before the cut: with 31 transactions, offset 30 and limit 10 return only
    // the oldest one, and count still says 31.
    return { transactions: all.slice(offset, offset + limit), count: all.length }
  },
)

export const cards: Family = {
  base: '/api/product/application/cards',
  wrapped: true,
  endpoints: {
    'POST v1/cards/list': signedIn({}, ({ user, origin }) => ({
      cards: user.cards.map((card) => cardView(user, card)),
      application: applicationView(user, origin),
    })),
    'POST v1/cards/get': ofCard((card, { user }) => {
      const { last4, status, expiry_at, token_wallets } = card
      return { last4, status, balance: balanceView(user, card), expiry_at, token_wallets }
    }),
    'POST v1/cards/create/preview': previewOrder,
    'POST v1/cards/create': order,
    'POST v1/applications/create': createApplication,
    'POST v1/cards/transactions/list': transactions,
    'POST v1/cards/transactions/get': signedIn({ transaction_id: text }, ({ user }, { transaction_id }) => {
      const found = user.card_transactions.find((one) => one.transaction_id === transaction_id)
      if (!found) throw new Refusal('object_doesnt_exists')
      return found
    }),
    'POST v1/cards/freeze': ofCard((card) => {
      // Asked before demandStatus, which would turn a second freeze into card_must_be_active.
      if (card.status === 'FROZEN')
        throw new Refusal('CARD_ALREADY_FROZEN', { message: 'This card is already frozen.' })
      demandStatus(card, 'ACTIVE')
      card.status = 'FROZEN'
    }),
    'POST v1/cards/unfreeze': ofCard((card) => {
      if (card.status !== 'FROZEN') throw new Refusal('bad_request', { message: 'This card is not frozen.' })
      card.status = 'ACTIVE'
    }),
    'POST v1/cards/terminate': ofCard((card) => {
      if (card.status === 'DELETED')
        throw new Refusal('bad_request', { message: 'This card has been ended.' })
      // The record stays in user.cards. issueCard numbers new cards by the length of that list, so
      // removing it could give an id out twice.
      card.status = 'DELETED'
    }),
    'POST v1/cards/reveal': reveal,
    'POST v1/cards/pin/set': setPin,
    'POST v1/cards/pin/get': ofCard(() => ({})),
    'POST v1/cards/spend-limit/get': ofCard(({ limits }) => ({ limits })),
    'POST v1/cards/spend-limit/set': setLimit,
    'POST v1/cards/update-wallet': signedIn(
      { card_id: text, wallet_assets: listOf(text) },
      ({ user }, { card_id, wallet_assets }) => {
        const card = findCard(user, card_id)
        card.wallet = walletOf(wallet_assets)
      },
    ),
    'POST v1/cards/reissue/preview': previewReissue,
    'POST v1/cards/reissue': reissue,
  },
  start: seedCards,
  ended: { card_application: moveOn },
  decide: { 'card-application': decideApplication },
}
