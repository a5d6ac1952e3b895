/*
 * Turns flexible accounts, fixed deposits and stakes into one common shape, drops those that hold
 * nothing and ranks the rest by worth. The callers get the full ranking, its first three, and
 * whether there are more.
 */
import type { Money } from '@/core/api/readers'
import { toDecimal } from '@/core/decimal'
import type { FixedAccount, SavingsAccount } from '@/earn/data/savings/savingsRecords'
import type { StakingPosition } from '@/earn/data/staking/stakingRecords'
import type { EarnProduct } from '@/earn/data/useEarnProducts'

/** Savings, a fixed deposit or a stake that holds something. */
export interface HomeEarnDeposit {
  /**
   * The kind in front keeps a flexible and a fixed position with the same id apart.
   */
  key: string
  kind: EarnProduct
  currency: string
  /** What its details screen is opened with. */
  targetId: string
  /** Percent a year. */
  rate: string | undefined
  value: Money
  /** In the display currency. */
  equivalent: Money | null
}

const MAX_VISIBLE = 3

interface Positions {
  flexibleAccounts: readonly SavingsAccount[]
  fixedAccounts: readonly FixedAccount[]
  stakingPositions: readonly StakingPosition[]
  includeStaking: boolean
}

export function buildHomeEarnDeposits({
  flexibleAccounts,
  fixedAccounts,
  stakingPositions,
  includeStaking,
}: Positions) {
  const flexible = flexibleAccounts.map(({ tariff: { id, currency, apy }, position }): HomeEarnDeposit => ({
    key: `flexible:${id}`,
    kind: 'flexible',
    currency,
    targetId: id,
    rate: apy,
    ...position.balance,
  }))
  // A deposit in any other state, such as a matured one, is not counted.
  const fixed = fixedAccounts
    .filter(({ status }) => status === 'ACTIVE')
    .map(({ id, currency, apr, principal }): HomeEarnDeposit => ({
      key: `fixed:${id}`,
      kind: 'fixed',
      currency,
      targetId: id,
      rate: apr,
      ...principal,
    }))
  // A stake without an id is keyed by its asset, which is also what its details are opened with.
  const stakes = (includeStaking ? stakingPositions : []).map(
    ({ id, asset, current_apy, stake_balance }): HomeEarnDeposit => ({
      key: `staking:${id || asset}`,
      kind: 'staking',
      currency: asset,
      targetId: asset,
      rate: current_apy,
      ...stake_balance,
    }),
  )

  const all = rankHomeEarnDeposits(
    [...flexible, ...fixed, ...stakes].filter(({ value }) => toDecimal(value.amount).greaterThan(0)),
  )
  // Three positions give false, four give true. Empty ones were dropped before, so they do not
  // count here.
  return { all, visible: all.slice(0, MAX_VISIBLE), showViewAll: all.length > MAX_VISIBLE }
}

function byWorth({ equivalent: one }: HomeEarnDeposit, { equivalent: other }: HomeEarnDeposit): number {
  // The second is compared with the first to get a descending order: for 100 and 50 this is 50
  // against 100, so -1, and the 100 stays ahead. Currencies are not looked at, so the equivalents
  // must share one.
  if (one && other) return toDecimal(other.amount).cmp(one.amount)
  // Gives 1 if just the first is unknown, -1 if just the second is, and 0 for two unknown ones,
  // which leaves them to their keys.
  return Number(!one) - Number(!other)
}

/** The most valuable first, those of unknown worth last, equal ones by their key. */
export function rankHomeEarnDeposits(deposits: readonly HomeEarnDeposit[]): HomeEarnDeposit[] {
  // Sorts a copy, as sort would reorder the caller's list.
  return [...deposits].sort((one, other) => byWorth(one, other) || one.key.localeCompare(other.key))
}
