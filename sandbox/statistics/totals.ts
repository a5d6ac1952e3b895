/*
 * Adds up what a user has, in the display currency. summary goes through the wallet asset by asset
 * with holding, while homeTotals and earnTotals gather amounts from the products and pass them to
 * worth. They differ when a held asset has no price: summary puts an error in place of its total,
 * worth counts 0. holdsAnything looks at bare amounts instead, so a missing price cannot hide a
 * holding.
 */
import { Refusal } from '../machinery/refusal.ts'
import { balanceOf } from '../wallets/wallet.ts'
import { Decimal, plain, round, sum } from '../world/money.ts'
import { convert, equivalent, roundFor } from '../world/prices.ts'
import type { Money, Terms, User } from '../world/state.ts'

/**
 * Compared with the value in euros, so the flag does not depend on the display currency; exactly
 * 10 is not small.
 */
const SMALL = 10 // EUR

function holding(terms: Terms, user: User, asset: string) {
  const held = balanceOf(user, asset)
  const change = terms.assets[asset]?.change ?? 0
  // Zero is not converted, so an asset that is not held is worth 0 even without a price. A held
  // one without a price gives null, which carries on into value and gain.
  const exact = held.isZero() ? held : convert(terms, held, asset, user.display_currency)
  const euros = held.isZero() ? held : convert(terms, held, asset, 'EUR')
  // Dividing by the growth gives yesterday's value: 106 with a change of 6 was 106 / 1.06 = 100,
  // so the gain is 6.
  const gain = exact?.minus(exact.div(new Decimal(change).div(100).plus(1)))
  return {
    asset,
    held,
    euros,
    value: exact && roundFor(terms, exact, user.display_currency),
    gain: gain ? roundFor(terms, gain, user.display_currency) : null,
    change,
  }
}

/** The wallet: all of its assets, those not held too, by value, with the change since yesterday. */
export function summary(terms: Terms, user: User) {
  // Ordered by euros, whatever the display currency is; unpriced assets count as 0, and equal ones
  // keep the order of the terms.
  const holdings = Object.keys(terms.assets)
    .filter((code) => terms.assets[code]?.scopes.includes('wallet'))
    .map((code) => holding(terms, user, code))
    .sort((a, b) => Number((b.euros ?? new Decimal(0)).comparedTo(a.euros ?? 0)))

  const eq_asset = user.display_currency
  const total = sum(holdings.map(({ value }) => value ?? new Decimal(0)))
  const gain = sum(holdings.map((one) => one.gain ?? new Decimal(0)))
  // The percentage refers to yesterday's total, not today's; when that is zero the answer is '0'
  // instead of a division by zero.
  const yesterday = total.minus(gain)
  // The Refusal is built for its error body and not thrown, so by_asset still reaches the caller.
  return {
    total: holdings.some(({ value }) => value === null)
      ? new Refusal('no_rate_error').body.error
      : {
          eq_asset,
          amount_eq: plain(total),
          amount_change_eq: plain(gain),
          amount_change_percent_eq: yesterday.isZero()
            ? '0'
            : plain(round(gain.div(yesterday).times(100), 2)),
        },
    by_asset: holdings.map(({ asset, held, euros, value, gain, change }) => ({
      asset,
      amount: plain(held),
      eq_asset,
      amount_eq: value && plain(value),
      amount_change_eq: gain && plain(gain),
      amount_change_percent_eq: value && plain(new Decimal(change)),
      balance_is_small: euros !== null && euros.lessThan(SMALL),
    })),
  }
}

/** What amounts are worth together: the sum of their rounded values; those without a price count nothing. */
export const worth = (terms: Terms, user: User, amounts: Money[]): Decimal =>
  sum(amounts.map((amount) => equivalent(terms, user, amount) ?? new Decimal(0)))

/**
 * A tariff the user has no account with gives '0'.
 */
const flexible = (terms: Terms, user: User, part: 'balance' | 'interest'): Money[] =>
  terms.savings.flexible.map(({ id, currency }) => ({
    asset: currency,
    amount: user.savings.flexible[id]?.[part] ?? '0',
  }))

const savings = (terms: Terms, user: User): Money[] => [
  ...flexible(terms, user, 'balance'),
  ...user.savings.fixed.filter(({ status }) => status === 'ACTIVE').map(({ principal }) => principal.value),
]
/**
 * A fixed account's interest counts only once it has MATURED, while its principal counts in
 * savings only as long as it is ACTIVE.
 */
const interest = (terms: Terms, user: User): Money[] => [
  ...flexible(terms, user, 'interest'),
  ...user.savings.fixed.filter(({ status }) => status === 'MATURED').map((account) => account.interest.value),
]
/**
 * Includes stakes still waiting to activate. An amount being unstaked has already left
 * stake_balance; holdsAnything finds it through the pending operations.
 */
const stakes = (user: User): Money[] => user.staking.positions.map((position) => position.stake_balance.value)
const collateral = (user: User): Money[] =>
  user.credit_lines
    .filter(({ status }) => ['PENDING', 'ACTIVE'].includes(status))
    .flatMap((line) => line.collateral)

export function homeTotals(terms: Terms, user: User) {
  const wallet = worth(
    terms,
    user,
    Object.entries(user.balances)
      .filter(([code]) => terms.assets[code]?.scopes.includes('wallet'))
      .map(([asset, amount]) => ({ asset, amount })),
  )
  const earn = worth(terms, user, [...savings(terms, user), ...stakes(user)])
  const pledged = worth(terms, user, collateral(user))
  // The total adds the rounded parts, so the parts shown sum up to it exactly.
  return {
    eq_asset: user.display_currency,
    total: plain(sum([wallet, earn, pledged])),
    wallet: plain(wallet),
    earn: plain(earn),
    trade: '0',
    collateral: plain(pledged),
  }
}

/**
 * Covers savings alone, whereas the earn figure of homeTotals includes stakes.
 */
export const earnTotals = (terms: Terms, user: User) => ({
  eq_asset: user.display_currency,
  total_balance: plain(worth(terms, user, savings(terms, user))),
  total_earned: plain(worth(terms, user, interest(terms, user))),
})

/** Whether the user has anything left here, in whatever product. */
export const holdsAnything = (terms: Terms, user: User): boolean =>
  [
    ...Object.entries(user.balances).map(([asset, amount]) => ({ asset, amount })),
    ...savings(terms, user),
    ...stakes(user),
    ...user.staking.positions.map((position) => position.claimable_rewards.value),
    ...user.staking.operations
      .filter(({ status }) => ['PENDING', 'PROCESSING'].includes(status))
      .map(({ amount }) => amount),
    ...collateral(user),
  ].some(({ amount }) => !new Decimal(amount).isZero())
