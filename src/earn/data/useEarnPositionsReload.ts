import { useAppDispatch } from '@/core/state'

import { fetchFixedAccounts, fetchSavingsAccounts } from './savings/savingsActions'
import { fetchStakingPositions } from './staking/stakingActions'
import { useIsEarnStakingEnabled } from './staking/useIsEarnStakingEnabled'

/** Asks, without alerts, for all that the totals of earn sum up. */
export function useEarnPositionsReload(): () => Promise<unknown> {
  const dispatch = useAppDispatch()
  const staking = useIsEarnStakingEnabled()
  return () =>
    Promise.all([
      dispatch(fetchSavingsAccounts()),
      dispatch(fetchFixedAccounts()),
      staking && dispatch(fetchStakingPositions()),
    ])
}
