/*
 * Builds the staking pools anew on each call, so a change to one result does not reach another.
 */
import type { StakingAssetInfo } from '../world/state.ts'

/**
 * One argument gives a fixed wait: days(1) runs from 1 to 1.
 */
const days = (from_days: number, to_days = from_days) => ({
  from_days,
  to_days,
  from_hours: null,
  to_hours: null,
})

const pool = (asset: string, apy: string, minimum: string) => ({
  asset,
  apy,
  min_deposit_amount: minimum,
  min_withdrawal_amount: minimum,
  deposit_decimals: 6,
  withdrawal_decimals: 6,
})

export const stakingTerms = (): StakingAssetInfo[] => [
  { ...pool('SOL', '5.1', '0.01'), staking_waiting: days(2, 3), unstaking_waiting: days(2, 3) },
  { ...pool('TRX', '4.5', '1'), staking_waiting: days(1), unstaking_waiting: days(14) },
]
