/*
 * Opens a credit line in three steps: preview stores the proposed position under an operation id,
 * initiate hands out a key and the future line's id for it, and confirm takes the collateral from
 * the wallet and adds the line. The later steps find the stored position by the operation id, so
 * the order is fixed. The limit isn't frozen on the way: each step computes it again from the
 * terms of the moment. The remaining endpoints only compute figures.
 */
import { randomBytes, randomUUID } from 'node:crypto'
import { isDeepStrictEqual } from 'node:util'

import { figuresOf, money, type Position, totalPower, withCollateral } from './figures.ts'
import { notEnoughCollateral, walletTexts } from './lines.ts'
import {
  acceptedCollateral,
  availableView,
  maxApr,
  pledgedView,
  thresholds,
  walletCollateral,
} from './views.ts'
import { type Endpoint, signedIn, verified } from '../machinery/endpoints.ts'
import { amount, asset, listOf, type Reader, record, text } from '../machinery/fields.ts'
import { offers, once } from '../machinery/operations.ts'
import { Refusal } from '../machinery/refusal.ts'
import { balanceOf, move, demandFunds } from '../wallets/wallet.ts'
import { Decimal, plain } from '../world/money.ts'
import { convert } from '../world/prices.ts'
import { type Money, type Terms, timeText } from '../world/state.ts'

interface Offer {
  /**
   * Kept as previewed, with used at 0; confirm spreads it into the new line.
   */
  position: Position
  /** Of the last initiation. */
  initiated?: { idempotency_key: string; secured_financing_id: string }
}

const previews = offers<Offer>('cl')

/**
 * Makes a reader that lets asset check the value first and then applies a further condition. It
 * passes on the code that asset gives and not the raw input, so the condition and later lookups
 * see the same spelling.
 */
const assetWhere =
  (accepts: (terms: Terms, code: string) => boolean): Reader<string> =>
  (value, name, terms) => {
    const code = asset(value, name, terms)
    if (!accepts(terms, code))
      throw new Refusal('unknown_currency', { field: name, params: { currency: code } })
    return code
  }

const borrowAsset = assetWhere((terms, code) => terms.lending.borrow_assets.includes(code))
/**
 * An asset without a collateral_ltv can't be pledged, and neither can a code that the terms don't
 * list.
 */
export const collateralAsset = assetWhere((terms, code) => Boolean(terms.assets[code]?.collateral_ltv))

/** An asset that is named twice counts once, with the sum. */
const pledge: Reader<Money[]> = (value, name, terms) =>
  record({ wallet: listOf(record({ asset: collateralAsset, amount })) })(value, name, terms).wallet.reduce<
    Money[]
  >((pledged, one) => withCollateral(pledged, one.asset, one.amount), [])

const proposal = { borrow_asset: borrowAsset, collateral: pledge }

/**
 * Shared by preview, estimate and initiate, so that their figures agree for the same position and
 * terms.
 */
function proposalView(terms: Terms, position: Position) {
  const { borrow_asset, collateral } = position
  const { power, value } = figuresOf(terms, position)
  return {
    borrowing_power: { value: money(borrow_asset, power) },
    borrowing_power_min_limit: { asset: borrow_asset, amount: terms.lending.min },
    pledged_collateral_value: money(borrow_asset, value),
    pledged_collateral: pledgedView(terms, collateral, borrow_asset),
  }
}

const overview = signedIn({}, ({ world: { terms }, user }) => {
  const power = totalPower(terms, walletCollateral(terms, user), 'EUR')
  return {
    apr_tiers: terms.lending.apr_tiers,
    borrowing_power: money('EUR', power),
    collateral: acceptedCollateral(terms),
    borrow_assets: terms.lending.borrow_assets,
    has_enough_balance: power.gte(terms.lending.min),
  }
})

const preview = verified(proposal, (call, { borrow_asset, collateral }) => {
  const { world, user } = call
  // pledge has already summed repeated assets, so 1 BTC named twice is checked as 2 BTC against
  // the balance.
  for (const one of collateral) demandFunds(user, one.asset, new Decimal(one.amount))

  const position = { borrow_asset, collateral, used: '0' }
  const wallet = walletCollateral(world.terms, user)
  // Subtracts the pledge by adding negative amounts: a wallet with 10 ETH that pledges 4 has 6
  // left.
  const rest = collateral.reduce(
    (left, one) => withCollateral(left, one.asset, new Decimal(one.amount).neg()),
    wallet,
  )
  return {
    ...proposalView(world.terms, position),
    operation_id: previews.make(call, { position }),
    total_borrowing_power: money(borrow_asset, totalPower(world.terms, wallet, borrow_asset)),
    available_collateral: availableView(world.terms, rest, borrow_asset),
  }
})

/**
 * Checks no balance and makes no operation id, so a user can try out collateral they don't own,
 * and nothing can be initiated from the answer.
 */
const estimate = signedIn(proposal, ({ world: { terms } }, proposed) => ({
  ...proposalView(terms, { ...proposed, used: '0' }),
  available_collateral: acceptedCollateral(terms),
  ltv_threshold_percents: thresholds(terms),
  max_apr: maxApr(terms),
}))

const initiate = verified(
  { operation_id: text, borrowing_power: record({ asset, amount: text }), collateral: pledge },
  (call, { operation_id, borrowing_power, collateral }) => {
    const { terms } = call.world
    const offer = previews.find(call, operation_id)
    const { position } = offer
    // The client repeats the proposal, and it has to match the preview with the assets in the same
    // order, since arrays are compared position by position.
    if (
      borrowing_power.asset !== position.borrow_asset ||
      !isDeepStrictEqual(collateral, position.collateral)
    )
      throw new Refusal('object_doesnt_exists')
    // Prices may have moved since the preview, so the minimum is checked at this step. A limit of
    // exactly 100 passes.
    if (figuresOf(terms, position).power.lessThan(terms.lending.min))
      throw new Refusal('bad_request', { message: 'The credit line is below the minimum.' })

    const view = proposalView(terms, position)
    // Initiating again replaces both values, so a confirmation with the earlier pair is refused.
    offer.initiated = {
      idempotency_key: `ik_${randomBytes(6).toString('hex')}`,
      secured_financing_id: randomUUID(),
    }
    return {
      ...offer.initiated,
      borrowing_power: view.borrowing_power,
      collateral_value: view.pledged_collateral_value,
      collateral: view.pledged_collateral,
      ltv_threshold_percents: thresholds(terms),
      max_apr: maxApr(terms),
    }
  },
)

/**
 * once ties the work to the operation id, so a confirmation that is sent again doesn't take the
 * collateral a second time.
 */
const confirm = verified(
  { operation_id: text, idempotency_key: text, secured_financing_id: text },
  (call, { operation_id, ...named }) =>
    once(call, 'credit-line', operation_id, () => {
      const { world, user } = call
      const { position, initiated } = previews.find(call, operation_id)
      // Before an initiation, initiated is undefined and matches nothing. named must hold just the
      // key and the line's id: a further field read above would make the comparison fail.
      if (!isDeepStrictEqual(named, initiated)) throw new Refusal('object_doesnt_exists')
      // The wallet may have changed since the preview. All balances are checked before the first
      // move, so a shortage in the second asset can't leave the first one already taken.
      if (position.collateral.some((one) => balanceOf(user, one.asset).lessThan(one.amount)))
        throw notEnoughCollateral()

      const id = named.secured_financing_id
      const { power } = figuresOf(world.terms, position)
      const inEuros = convert(world.terms, power, position.borrow_asset, 'EUR')
      // 50000 EUR itself still opens at once, while 57000 waits. If the limit can't be converted
      // to EUR, the line waits too.
      const active = inEuros?.lte(world.terms.lending.review_above) ?? false

      // Taken even when the line has to wait; endLine gives it back on rejection.
      for (const one of position.collateral)
        move(world, user, one.asset, new Decimal(one.amount).neg(), {
          ...walletTexts.collateral,
          operation: id,
        })
      // requested keeps the limit of this moment, while later views compute the borrowing power
      // anew from the collateral.
      user.credit_lines.push({
        ...position,
        id,
        version: 1,
        status: active ? 'ACTIVE' : 'PENDING',
        requested: plain(power),
        created_at: timeText(world.now),
        closed_at: null,
        liquidated_at: null,
        rejected_at: null,
      })
      return { active }
    }),
)

export const opening: Record<string, Endpoint> = {
  'POST overview': overview,
  'POST preview': preview,
  'POST preview/estimate': estimate,
  'POST initiate': initiate,
  'POST confirm': confirm,
  'POST collateral/available': signedIn(
    { borrow_asset: borrowAsset },
    ({ world, user }, { borrow_asset }) => ({
      available_collateral: availableView(world.terms, walletCollateral(world.terms, user), borrow_asset),
    }),
  ),
}
