import type { AppDispatch } from '@/store'
import { recheckBalances } from '@/wallet/data/finance/recheckBalances'

import { fetchStakingPositions, fetchStakingUnstakingOperations } from './stakingActions'

/** As `recheckBalances`, for after a stake, a claim or an unstake: also reads the stakes again. */
export function recheckStakes(dispatch: AppDispatch, asset: string): void {
  recheckBalances(dispatch)
  void dispatch(fetchStakingPositions())
  void dispatch(fetchStakingUnstakingOperations({ asset }))
}
