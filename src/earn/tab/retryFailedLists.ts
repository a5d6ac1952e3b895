import { getState } from '@/core/state'
import type { AppDispatch } from '@/store'

import { fetchFixedAccounts, fetchSavingsAccounts } from '../data/savings/savingsActions'
import { fetchStakingPositions } from '../data/staking/stakingActions'

/**
 * Where the connection is lost, what is read again after a transfer fails like the transfer itself: without this the
 * tab would go on showing the holdings of before.
 */
export function retryFailedLists(dispatch: AppDispatch): void {
  const { savingsStore, stakingStore } = getState()
  if (savingsStore.errors.list) void dispatch(fetchSavingsAccounts())
  if (savingsStore.errors.fixedList) void dispatch(fetchFixedAccounts())
  if (stakingStore.errors.positions) void dispatch(fetchStakingPositions())
}
