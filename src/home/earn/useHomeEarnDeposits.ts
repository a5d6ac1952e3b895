import { useEffect, useEffectEvent, useState } from 'react'

import { useMaintenanceEnd } from '@/core/api/useMaintenanceEnd'
import { useRefetchOnCurrencyChange } from '@/core/hooks/useRefetchOnCurrencyChange'
import { useAppSelector } from '@/core/state'
import { useIsEarnStakingEnabled } from '@/earn/data/staking/useIsEarnStakingEnabled'
import { useEarnPositionsReload } from '@/earn/data/useEarnPositionsReload'

import { buildHomeEarnDeposits } from './homeEarnDeposits'

/**
 * The user's largest earn positions, asked for with each total that sums them up. A list that cannot be loaded
 * counts as empty.
 */
export function useHomeEarnDeposits() {
  const includeStaking = useIsEarnStakingEnabled()
  const flexibleAccounts = useAppSelector((state) => state.savingsStore.accounts)
  const fixedAccounts = useAppSelector((state) => state.savingsStore.fixedAccounts)
  const stakingPositions = useAppSelector((state) => state.stakingStore.positions)
  const totalRequest = useAppSelector((state) => state.statisticsStore.homeTotalRequestId)
  const [loadedWithStaking, setLoadedWithStaking] = useState<boolean>()

  const load = useEarnPositionsReload()
  const loadBatch = useEffectEvent(load)
  useEffect(() => {
    let current = true
    void loadBatch().then(() => {
      if (current) setLoadedWithStaking(includeStaking)
    })
    return () => {
      current = false
    }
  }, [includeStaking, totalRequest])
  useMaintenanceEnd(load)
  useRefetchOnCurrencyChange(load)

  const { visible, showViewAll } = buildHomeEarnDeposits({
    flexibleAccounts,
    fixedAccounts,
    stakingPositions,
    includeStaking,
  })
  const hasActiveDeposits = visible.length > 0
  const isLoaded = loadedWithStaking === includeStaking
  // Of those that come one after another none is shown before all are there: it would have to make room.
  const [showsDeposits, setShowsDeposits] = useState(hasActiveDeposits)
  if (isLoaded && !showsDeposits) setShowsDeposits(true)
  return {
    deposits: visible,
    showViewAll,
    hasActiveDeposits,
    isLoading: hasActiveDeposits ? !showsDeposits : !isLoaded,
  }
}
