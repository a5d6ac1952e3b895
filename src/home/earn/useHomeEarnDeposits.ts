import { useEffect, useEffectEvent, useState } from 'react'

import { useMaintenanceEnd } from '@/core/api/useMaintenanceEnd'
import { useRefetchOnCurrencyChange } from '@/core/hooks/useRefetchOnCurrencyChange'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { fetchFixedAccounts, fetchSavingsAccounts } from '@/earn/data/savings/savingsActions'
import { fetchStakingPositions } from '@/earn/data/staking/stakingActions'
import { useIsEarnStakingEnabled } from '@/earn/data/staking/useIsEarnStakingEnabled'

import { buildHomeEarnDeposits } from './homeEarnDeposits'

/** The user's largest earn positions. A list that cannot be loaded counts as empty. */
export function useHomeEarnDeposits() {
  const dispatch = useAppDispatch()
  const includeStaking = useIsEarnStakingEnabled()
  const flexibleAccounts = useAppSelector((state) => state.savingsStore.accounts)
  const fixedAccounts = useAppSelector((state) => state.savingsStore.fixedAccounts)
  const stakingPositions = useAppSelector((state) => state.stakingStore.positions)
  const listLoading = useAppSelector(
    ({ savingsStore, stakingStore }) =>
      savingsStore.loadingState.list ||
      savingsStore.loadingState.fixedList ||
      (includeStaking && stakingStore.loadingState.positions),
  )
  const [loadedWithStaking, setLoadedWithStaking] = useState<boolean>()

  const load = () =>
    Promise.all([
      dispatch(fetchSavingsAccounts()),
      dispatch(fetchFixedAccounts(undefined)),
      includeStaking && dispatch(fetchStakingPositions(undefined)),
    ])
  const loadBatch = useEffectEvent(load)
  useEffect(() => {
    let current = true
    void loadBatch().then(() => {
      if (current) setLoadedWithStaking(includeStaking)
    })
    return () => {
      current = false
    }
  }, [includeStaking])
  useMaintenanceEnd(load)
  useRefetchOnCurrencyChange(load)

  const { visible, showViewAll } = buildHomeEarnDeposits({
    flexibleAccounts,
    fixedAccounts,
    stakingPositions,
    includeStaking,
  })
  const hasActiveDeposits = visible.length > 0
  return {
    deposits: visible,
    showViewAll,
    hasActiveDeposits,
    isLoading: !hasActiveDeposits && (listLoading || loadedWithStaking !== includeStaking),
  }
}
