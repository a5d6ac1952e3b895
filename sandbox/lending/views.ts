/*
 * Turns credit lines and wallet holdings into the figures a client sees. Values are computed at
 * the moment of the call from stored amounts and the terms, and nothing is changed. lineView
 * describes a stored line, impactView sets a position beside its changed form, and the collateral
 * views build on each other, from accepted assets to what pledging them would allow to borrow.
 * Equivalents and limits are expressed in the borrow asset.
 */
import {
  figuresOf,
  hasPrice,
  money,
  percentText,
  type Position,
  powerOf,
  ratioOf,
  roundUpFor,
  valueOf,
} from './figures.ts'
import type { CreditLine } from './state.ts'
import { balanceOf } from '../wallets/wallet.ts'
import { Decimal, plain } from '../world/money.ts'
import type { Money, Terms, User } from '../world/state.ts'

export const thresholds = ({ lending }: Terms) => ({
  liquidation_risk: lending.liquidation_risk,
  liquidation: lending.liquidation,
})

/**
 * The 0 gives an answer even for an empty list of tiers. With tiers of 0, 6 and 10 percent the
 * result is 10.
 */
export const maxApr = ({ lending }: Terms) =>
  plain(Decimal.max(0, ...lending.apr_tiers.map(({ apr_percent }) => apr_percent)))

export const acceptedCollateral = (terms: Terms) =>
  Object.entries(terms.assets).flatMap(([asset, { collateral_ltv: ltv }]) => (ltv ? [{ asset, ltv }] : []))

/** What the wallet could pledge. */
export const walletCollateral = (terms: Terms, user: User): Money[] =>
  acceptedCollateral(terms)
    .filter(({ asset }) => hasPrice(terms, asset) && balanceOf(user, asset).greaterThan(0))
    .map(({ asset }) => money(asset, balanceOf(user, asset)))

export const pledgedView = (terms: Terms, collateral: Money[], borrowAsset: string) =>
  collateral.map((value) => ({
    value,
    equivalent: money(borrowAsset, valueOf(terms, value, borrowAsset)),
    ltv: ratioOf(terms, value.asset),
  }))

/**
 * borrowing_power is the part of the equivalent that the asset's ltv allows: 1 ETH at 3000 EUR and
 * 60 percent gives 1800.
 */
export const availableView = (terms: Terms, collateral: Money[], borrowAsset: string) =>
  pledgedView(terms, collateral, borrowAsset).map((entry) => ({
    ...entry,
    borrowing_power: money(borrowAsset, powerOf(terms, entry.value, borrowAsset)),
  }))

export function lineView(terms: Terms, line: CreditLine) {
  const { borrow_asset, requested, collateral, ...kept } = line
  const { used, value, power, ltv, apr, interest, available, payoff } = figuresOf(terms, line)
  // The collateral value at which the debt reaches the liquidation percentage: 9000 * 100 / 80 =
  // 11250. Rounding up keeps the shown value from falling below the exact one.
  const liquidationValue = roundUpFor(terms, used.times(100).div(terms.lending.liquidation), borrow_asset)

  // kept still holds used as a bare string, which the Money of the same name replaces further
  // down, so kept has to be spread first. A waiting or ended line doesn't count as at risk,
  // whatever its LTV.
  return {
    ...kept,
    at_liquidation_risk: line.status === 'ACTIVE' && ltv.gte(terms.lending.liquidation_risk),
    ltv: percentText(ltv),
    apr_percent: percentText(apr),
    apr_tiers: terms.lending.apr_tiers,
    ltv_threshold_percents: thresholds(terms),
    borrowing_power: money(borrow_asset, power),
    used: money(borrow_asset, used),
    available_to_use: money(borrow_asset, available),
    requested_borrow: { asset: borrow_asset, amount: requested },
    repayment: money(borrow_asset, used),
    total_repayment: money(borrow_asset, payoff),
    pending_interest: money(borrow_asset, interest),
    collateral_value: money(borrow_asset, value),
    liquidation_threshold_value: money(borrow_asset, liquidationValue),
    collateral: pledgedView(terms, collateral, borrow_asset),
    collateral_assets: collateral.map(({ asset }) => asset),
  }
}

/**
 * The caller builds changed as the position after the operation. Amounts on both sides are
 * labelled with the borrow asset of line, so the two positions must share it.
 */
export function impactView(terms: Terms, line: Position, changed: Position, amount: Money) {
  const [before, after] = [figuresOf(terms, line), figuresOf(terms, changed)]
  // The text can hide a crossing of tiers: an LTV of 20.0049 reads 20 while the rate already reads
  // 6.
  const percents = (name: 'ltv' | 'apr') => ({
    before: percentText(before[name]),
    after: percentText(after[name]),
  })
  const amounts = (name: 'available' | 'power' | 'used') => ({
    before: money(line.borrow_asset, before[name]),
    after: money(line.borrow_asset, after[name]),
  })

  return {
    amount,
    impact: {
      ltv_percent: percents('ltv'),
      apr_percent: percents('apr'),
      available_to_use: amounts('available'),
      borrowing_power: amounts('power'),
      used: amounts('used'),
      repayment: amounts('used'),
      ltv_threshold_percents: { before: thresholds(terms), after: thresholds(terms) },
    },
  }
}
