import type { AppDispatch } from '@/store'
import { fetchBalances } from '@/wallet/data/finance/financeActions'
import { recheckBalances } from '@/wallet/data/finance/recheckBalances'

import { fetchStakingPositions, fetchStakingUnstakingOperations } from './stakingActions'

/** As `recheckBalances`, for after a stake, a claim or an unstake: also reads the stakes again. */
export function recheckStakes(dispatch: AppDispatch, asset: string, failure?: unknown): void {
  recheckBalances(dispatch, failure)
  void dispatch(fetchStakingPositions())
  void dispatch(fetchStakingUnstakingOperations({ asset }))
}

/** The figures that the amount of a stake, a claim or an unstake goes by. Rejects unless all of them have come. */
export function readStakingFigures(dispatch: AppDispatch): Promise<unknown> {
  return Promise.all([dispatch(fetchStakingPositions()).unwrap(), dispatch(fetchBalances()).unwrap()])
}
