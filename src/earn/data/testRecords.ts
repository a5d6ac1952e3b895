/*
 * Builds tariff and staking pool records for tests, where the caller names only the values that
 * matter and the rest is filled with fixed defaults.
 */
import type { FixedTariff, FlexTariff } from './savings/savingsRecords'
import type { StakingAssetInfo } from './staking/stakingRecords'

/**
 * One object shared by the tariffs built here, so a test must not change it in place.
 */
const nothing = { asset: '', amount: '0' }

export const flex = (currency: string, apy: string): FlexTariff => ({
  id: `flex-${currency}`,
  currency,
  apy,
  min_deposit: nothing,
  min_withdrawal: nothing,
})

/**
 * The default id joins currency and period, as in `BTC-M1`; two tariffs alike in both need ids of
 * their own.
 */
export const fixed = (
  currency: string,
  period: string,
  apr = '1',
  id = `${currency}-${period}`,
): FixedTariff => ({
  id,
  currency,
  apr,
  period,
  min_deposit: nothing,
  balance_limit: nothing,
})

export const pool = (asset: string, minimum: string): StakingAssetInfo => ({
  asset,
  apy: '5',
  min_deposit_amount: minimum,
  min_withdrawal_amount: minimum,
  deposit_decimals: 6,
  withdrawal_decimals: 6,
  staking_waiting: null,
  unstaking_waiting: { from_days: 2, to_days: 3, from_hours: null, to_hours: null },
})
