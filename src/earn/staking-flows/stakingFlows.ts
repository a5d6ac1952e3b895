/*
 * Holds the limits and the wording of the three staking moves as plain functions without state.
 * `amountRules` turns a flow, a position and a wallet balance into limits, `amountProblem`
 * measures a typed amount against them, and `successDescription` words the outcome. Amounts travel
 * as strings and pass through `toDecimal` wherever they are compared or reckoned with.
 */
import { toDecimal } from '@/core/decimal'
import { getAssetTicker } from '@/core/text/assetTicker'
import { groupDigits } from '@/core/text/groupDigits'
import { i18n, type MessageKey } from '@/i18n/i18n'
import { formatAmount } from '@/ui/format/formatAmount'

import { formatStakingWaiting } from '../data/staking/formatStakingWaiting'
import type { StakingAssetInfo, StakingPosition } from '../data/staking/stakingRecords'

/** Each names the group of its messages too. */
export type StakingFlowKind = 'stake' | 'claim' | 'unstake'

/** The request of each flow. */
export const operations = { stake: 'deposit', claim: 'claim', unstake: 'withdraw' } as const

/** One opening of a flow, with the terms as they stood then. */
export interface StakingFlow {
  kind: StakingFlowKind
  asset: string
  assetInfo: StakingAssetInfo
  operationId: string
}

export interface AmountRules {
  /** Empty while it is unknown. */
  maximum: string
  maximumLabel: MessageKey
  /**
   * Left out for a claim, where an amount as small as 0.000001 passes if the rewards cover it.
   */
  minimum?: { amount: string; message: MessageKey }
  decimals: number
  /** Of the percentage buttons. */
  rounding: 'down' | 'halfUp'
}

/**
 * A position that is not known yet gives an empty maximum, not an error. `amountProblem` then
 * refuses a positive amount as too much, so an unknown limit does not let a move through.
 */
export function amountRules(
  { kind, assetInfo }: StakingFlow,
  position: StakingPosition | null,
  walletBalance: string,
): AmountRules {
  switch (kind) {
    case 'stake':
      // Shares of the wallet are rounded down so that they stay within it. At six places, all of
      // 1.2345678 becomes 1.234567; rounding half up would give 1.234568, more than there is.
      return {
        maximum: walletBalance,
        maximumLabel: 'earn.staking.stake.wallet-balance',
        minimum: { amount: assetInfo.min_deposit_amount, message: 'earn.staking.stake.validation.min' },
        decimals: assetInfo.deposit_decimals,
        rounding: 'down',
      }
    case 'claim':
      return {
        maximum: position?.claimable_rewards.value.amount ?? '',
        maximumLabel: 'earn.staking.claim.claimable-rewards',
        decimals: assetInfo.withdrawal_decimals,
        rounding: 'halfUp',
      }
    case 'unstake':
      return {
        maximum: position?.ready_for_unstake.value.amount ?? '',
        maximumLabel: 'earn.staking.unstake.active-staked-balance',
        minimum: { amount: assetInfo.min_withdrawal_amount, message: 'earn.staking.unstake.validation.min' },
        decimals: assetInfo.withdrawal_decimals,
        rounding: 'halfUp',
      }
  }
}

/** The message of the first rule that an amount breaks; empty when it breaks none. */
export function amountProblem(
  { kind, asset }: StakingFlow,
  { minimum, maximum }: AmountRules,
  amount: string,
  locale: string,
): string {
  const value = toDecimal(amount)
  // The order decides which message is seen. An empty field or a zero is told to be positive
  // before the minimum is looked at, and an amount that is both under the minimum and over the
  // maximum gets the message about the minimum.
  if (value.lessThanOrEqualTo(0)) return i18n.t(`earn.staking.${kind}.validation.positive`, { locale })
  // The minimum itself is allowed: with 0.010 as the limit, 0.009 is refused and 0.010 goes on to
  // the next check.
  if (minimum && value.lessThan(minimum.amount)) {
    return i18n.t(minimum.message, {
      min: groupDigits(minimum.amount),
      asset: getAssetTicker(asset),
      locale,
    })
  }
  // The maximum itself is allowed too: 3 out of 3 passes and 3.000001 does not.
  return value.greaterThan(toDecimal(maximum))
    ? i18n.t(`earn.staking.${kind}.validation.max`, { locale })
    : ''
}

/** Reckoned from the stake before the move, until it is known `after` it: rewards may have come meanwhile. */
export function successDescription(
  { kind, asset, assetInfo }: StakingFlow,
  amount: string,
  before: StakingPosition | null,
  after: StakingPosition | null,
): string {
  switch (kind) {
    case 'stake':
      // With 10 staked before and 2 added this reads 12, until `after` brings the actual total.
      return i18n.t('earn.staking.stake.success.description', {
        amount: formatAmount(
          after?.stake_balance.value.amount ?? toDecimal(before?.stake_balance.value.amount).plus(amount),
          asset,
        ),
        activation_period: formatStakingWaiting(assetInfo.staking_waiting),
      })
    case 'claim':
      // The rest is reckoned in the same way: 0.5 claimable less 0.2 claimed leaves 0.3, unless
      // `after` already tells it.
      return i18n.t('earn.staking.claim.success.description', {
        amount: formatAmount(amount, asset),
        remaining: formatAmount(
          after?.claimable_rewards.value.amount ??
            toDecimal(before?.claimable_rewards.value.amount).minus(amount),
          asset,
        ),
      })
    case 'unstake':
      // Neither position is used here, as the text names just the amount moved and the wait for
      // it.
      return i18n.t('earn.staking.unstake.success.description', {
        amount: formatAmount(amount, asset),
        period: formatStakingWaiting(assetInfo.unstaking_waiting),
      })
  }
}
