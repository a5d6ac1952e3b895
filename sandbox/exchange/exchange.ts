/*
 * Offers exchanges between two assets: a bare rate, an estimate, its execution and the history. An
 * estimate is kept under an operation id, and execution must send back that id with the same
 * amounts while the offer is valid. It then books a debit and a credit that share the id, and the
 * history is put together again from these pairs, with no list of its own.
 */
import { estimate, marketPrice, type Wish } from './estimate.ts'
import { type Family, signedIn, verified } from '../machinery/endpoints.ts'
import { amount, asset, count, optional, record, text, type Values } from '../machinery/fields.ts'
import { offers, once } from '../machinery/operations.ts'
import { Refusal } from '../machinery/refusal.ts'
import { demandFunds, move, newestFirst } from '../wallets/wallet.ts'
import type { Decimal } from '../world/money.ts'
import type { Money, Transaction, User } from '../world/state.ts'

/**
 * Written into the bookings by execute and searched for by pastExchanges, so both must use the
 * same text.
 */
const SHORT = 'Exchange'
const money = record({ asset, amount })
const estimates = offers<ReturnType<typeof estimate> & { at: number }>('ex')

const wishFields = {
  from: optional(money),
  to_asset: optional(asset),
  from_asset: optional(asset),
  to: optional(money),
}

/**
 * Either the paid or the received side carries an amount. If both forms are complete, the paid
 * side wins. The refusal names the missing partner: "to_asset" when just "from" was sent,
 * "from_asset" when just "to" was.
 */
function readWish({ from, to_asset, from_asset, to }: Values<typeof wishFields>): Wish {
  if (from && to_asset) return { from: from.asset, to: to_asset, fixed: 'from', amount: from.amount }
  if (from_asset && to) return { from: from_asset, to: to.asset, fixed: 'to', amount: to.amount }
  throw new Refusal('field_validation_error', { field: from ? 'to_asset' : to ? 'from_asset' : 'from' })
}

/**
 * Amounts are compared as numbers, so 800 and 800.00 count as the same.
 */
const isSame = (sent: { asset: string; amount: Decimal }, offered: Money) =>
  sent.asset === offered.asset && sent.amount.equals(offered.amount)

/** Every exchange has left a debit and a credit under its id. */
function pastExchanges(user: User) {
  const idOf = ({ meta }: Transaction) => meta.find(({ label }) => label === 'Operation ID')?.value
  const entries = newestFirst(user.transactions).filter(({ details }) => details.short === SHORT)
  // Credits are indexed by operation id, so each debit finds its partner without another search.
  const credits = new Map(
    entries.filter(({ type }) => type === 'credit').map((entry) => [idOf(entry), entry]),
  )
  // Credits themselves and debits without a partner yield nothing. The result keeps the order of
  // the debits, newest first.
  return entries.flatMap((debit) => {
    const credit = debit.type === 'debit' && credits.get(idOf(debit))
    if (!credit) return []
    return {
      operation_id: idOf(debit),
      from: { asset: debit.currency, amount: debit.amount.replace('-', '') },
      to: { asset: credit.currency, amount: credit.amount },
      created_at: debit.created_at,
    }
  })
}

export const exchange: Family = {
  base: '/api/product/application/exchanger',
  wrapped: true,
  endpoints: {
    'POST v1/exchange/rate': signedIn({ from_asset: asset, to_asset: asset }, ({ world }, pair) => ({
      average_price: marketPrice(world.terms, pair.from_asset, pair.to_asset),
    })),

    'POST v1/exchange/estimate': signedIn(wishFields, (call, values) => {
      const offer = estimate(call.world.terms, readWish(values))
      // The time is stored with the offer but not sent; execute measures the age from it.
      return { operation_id: estimates.make(call, { ...offer, at: call.world.now }), ...offer }
    }),

    'POST v1/exchange/execute': verified(
      { operation_id: text, from: money, to_estimated: money },
      (call, { operation_id: operation, from, to_estimated: to }) =>
        once(call, 'exchange', operation, () => {
          const { world, user } = call
          const offer = estimates.find(call, operation)
          // valid_for is in seconds and world.now in milliseconds. With 60, an offer exactly 60000
          // old still holds.
          const expired = world.now - offer.at > world.terms.exchange.valid_for * 1000
          if (expired || !isSame(from, offer.from) || !isSame(to, offer.to))
            throw new Refusal('exchange_rate_changed_error')
          // Must precede both moves: a refusal between them would leave a debit without its
          // credit.
          demandFunds(user, from.asset, from.amount)

          const reason = { short: SHORT, long: `Exchange of ${from.asset} to ${to.asset}`, operation }
          const fee = { value: offer.fee.amount, asset: offer.fee.asset }
          move(world, user, from.asset, from.amount.negated(), reason)
          // The fee is attached to the credit, since it was taken off the bought asset and is
          // counted in it.
          move(world, user, to.asset, to.amount, { ...reason, fee })
          return {}
        }),
    ),

    'POST v1/exchange/history': signedIn(
      { limit: optional(count), offset: optional(count) },
      ({ user }, { limit = Infinity, offset = 0 }) => {
        // The count covers the whole history, not the returned slice, so a client can tell whether
        // more follows.
        const list = pastExchanges(user)
        return { list: list.slice(offset, offset + limit), count: list.length }
      },
    ),
  },
}
