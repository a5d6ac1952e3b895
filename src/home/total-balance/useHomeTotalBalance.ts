import { useComingToFront } from '@/core/hooks/useComingToFront'
import { useAppSelector } from '@/core/state'

import { homeTotalBalances } from './homeTotalBalances'
import { refreshHomeTotal } from '../data/homeTotalRefresh'

/** What the user owns, asked for each time the tab comes to the front. */
export function useHomeTotalBalance() {
  const answer = useAppSelector((state) => state.statisticsStore.homeTotalBalance)
  const isLoading = useAppSelector((state) => state.statisticsStore.homeTotalBalanceLoading)
  // A stake is the one thing that moves money while the tab stays in front.
  const staking = useAppSelector((state) => state.stakingStore.loadingState.deposit)
  useComingToFront(refreshHomeTotal, staking)

  return { balances: answer ? homeTotalBalances(answer) : undefined, isLoading }
}
