/*
 * Pure arithmetic on a credit line's position: nothing passed in is altered, and changes come back
 * as new values. figuresOf prices the collateral in the borrow asset and derives the LTV, the
 * rate, the day's interest and the credit left. withdrawable and repaymentOf build on it to say
 * what can be released and what a payment leaves. Amounts are stored as text and calculated as
 * Decimal.
 */
import type { CreditLine } from './state.ts'
import { Refusal } from '../machinery/refusal.ts'
import { cut, Decimal, plain, sum } from '../world/money.ts'
import { convert } from '../world/prices.ts'
import type { Money, Terms } from '../world/state.ts'

/** All that the figures of a line depend on: of a real one, a proposed one, or one as it would be after a change. */
export type Position = Pick<CreditLine, 'borrow_asset' | 'collateral' | 'used'>

export const money = (asset: string, amount: Decimal): Money => ({ asset, amount: plain(amount) })

const decimalsOf = (terms: Terms, asset: string) => terms.assets[asset]?.decimals ?? 2

export const cutFor = (terms: Terms, value: Decimal, asset: string) => cut(value, decimalsOf(terms, asset))

/**
 * Used for what a sale takes, so that rounding does not leave the payment short.
 */
export const roundUpFor = (terms: Terms, value: Decimal, asset: string) =>
  value.toDecimalPlaces(decimalsOf(terms, asset), Decimal.ROUND_UP)

export const percentText = (percent: Decimal) => plain(cut(percent, 2))

export const hasPrice = (terms: Terms, asset: string) => Boolean(terms.assets[asset]?.price)

function priced(terms: Terms, amount: Decimal, from: string, to: string): Decimal {
  const value = convert(terms, amount, from, to)
  // A missing rate is refused and not counted as zero, which would make the collateral look
  // worthless. A result of zero is still an object and passes.
  if (!value) throw new Refusal('no_rate_error', { params: { base: from, quote: to } })
  return value
}

/** How much of an asset's value may be borrowed, in percent. */
export const ratioOf = (terms: Terms, asset: string) => terms.assets[asset]?.collateral_ltv ?? '0'

export const valueOf = (terms: Terms, { asset, amount }: Money, borrowAsset: string) =>
  cutFor(terms, priced(terms, new Decimal(amount), asset, borrowAsset), borrowAsset)

export function powerOf(terms: Terms, { asset, amount }: Money, borrowAsset: string) {
  // For 2 units priced at 1000 with a ratio of 50, 1 unit is lendable and the power is 1000, while
  // valueOf gives 2000.
  const lendable = new Decimal(amount).times(ratioOf(terms, asset)).div(100)
  return cutFor(terms, priced(terms, lendable, asset, borrowAsset), borrowAsset)
}

export const totalPower = (terms: Terms, collateral: Money[], borrowAsset: string) =>
  sum(collateral.map((one) => powerOf(terms, one, borrowAsset)))

/** The LTV is exact here: tiers and thresholds are judged before it is cut. */
export function figuresOf(terms: Terms, position: Position) {
  const { borrow_asset, collateral } = position
  const used = new Decimal(position.used)
  const value = sum(collateral.map((one) => valueOf(terms, one, borrow_asset)))
  const power = totalPower(terms, collateral, borrow_asset)

  // Without collateral value there is nothing to divide by: a debt then counts as 100 percent and
  // no debt as 0.
  const uncovered = new Decimal(used.isZero() ? 0 : 100)
  const ltv = value.isZero() ? uncovered : used.times(100).div(value)
  const tiers = terms.lending.apr_tiers
  // The tiers must be in ascending order, since the first whose maximum is not below the LTV is
  // taken. Above them all the last one applies.
  const tier = tiers.find(({ max_ltv_percentage }) => ltv.lte(max_ltv_percentage)) ?? tiers.at(-1)
  const apr = new Decimal(used.isZero() ? 0 : (tier?.apr_percent ?? 0))
  // One day of a yearly rate in percent, so the divisor is 365 times 100: 10000 at 7.3 percent
  // gives 2.
  const interest = cutFor(terms, used.times(apr).div(36500), borrow_asset)

  // A fall in price can bring the power below the debt, so the available credit stops at 0.
  return {
    used,
    value,
    power,
    ltv,
    apr,
    interest,
    available: Decimal.max(0, power.minus(used)),
    payoff: used.plus(interest),
  }
}

export const pledgedOf = ({ collateral }: Position, asset: string) =>
  new Decimal(collateral.find((one) => one.asset === asset)?.amount ?? 0)

/** The collateral with more of an asset, or less. An asset of which nothing is left goes. */
export function withCollateral(collateral: Money[], asset: string, change: Decimal): Money[] {
  const known = collateral.some((one) => one.asset === asset)
  // A new asset starts at 0 so that the same addition serves both cases. With 2 pledged, changes
  // of -2 and -3 both remove the asset, so callers must check for a shortfall first.
  return (known ? collateral : [...collateral, { asset, amount: '0' }])
    .map((one) => (one.asset === asset ? money(asset, change.plus(one.amount)) : one))
    .filter(({ amount }) => new Decimal(amount).greaterThan(0))
}

export function withdrawable(terms: Terms, position: Position, asset: string): Decimal {
  const pledged = pledgedOf(position, asset)
  const { used, available } = figuresOf(terms, position)
  const ratio = new Decimal(ratioOf(terms, asset))
  // Without debt everything is free. An asset with ratio 0 adds no power, so it can go too, and
  // the division below is avoided.
  if (used.isZero() || ratio.isZero()) return pledged
  // With 100 available and a ratio of 50, collateral worth 100 * 100 / 50 = 200 can go before the
  // power falls to the debt.
  const spare = priced(terms, available.times(100), position.borrow_asset, asset).div(ratio)
  return Decimal.min(pledged, cutFor(terms, spare, asset))
}

export interface Source {
  type: 'WALLET' | 'COLLATERAL'
  asset: string
}

/** What paying an amount takes and leaves. The day's interest is paid first. */
export function repaymentOf(terms: Terms, position: Position, source: Source, total: Decimal) {
  const { borrow_asset, collateral } = position
  const figures = figuresOf(terms, position)
  const interest = Decimal.min(figures.interest, total)
  // With 2 of interest and 1000 used, paying 100 leaves 98 for the principal and a debt of 902.
  // Paying 1 covers interest alone.
  const principal = Decimal.min(figures.used, total.minus(interest))

  const sells = source.type === 'COLLATERAL'
  // The sale percentage comes on top: at 1 percent, paying 100 sells collateral worth 101.
  const withFee = total.times(new Decimal(terms.lending.sale_percent).plus(100)).div(100)
  const taken = sells
    ? roundUpFor(terms, priced(terms, withFee, borrow_asset, source.asset), source.asset)
    : total

  const after: Position = {
    borrow_asset,
    used: plain(figures.used.minus(principal)),
    collateral: sells ? withCollateral(collateral, source.asset, taken.neg()) : collateral,
  }
  return { interest, principal, taken, after }
}
