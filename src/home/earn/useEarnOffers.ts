import { useEffect, useEffectEvent } from 'react'

import { useMaintenanceEnd } from '@/core/api/useMaintenanceEnd'
import { useSavingsData } from '@/earn/data/savings/useSavingsData'
import { useIsEarnStakingEnabled } from '@/earn/data/staking/useIsEarnStakingEnabled'
import { useStakingData } from '@/earn/data/staking/useStakingData'

import { savingsOffer, stakingOffer } from './homeEarnOffers'

/** What there is to earn on: savings first, then stakes. */
export function useEarnOffers() {
  const withStaking = useIsEarnStakingEnabled()
  const savings = useSavingsData()
  const staking = useStakingData()

  function fetchEarnOffers() {
    void savings.fetchFlexTariffsList()
    void savings.fetchFixedTariffsList()
    if (withStaking) void staking.fetchAssets()
  }
  const load = useEffectEvent(fetchEarnOffers)
  useEffect(() => load(), [withStaking])
  useMaintenanceEnd(fetchEarnOffers)

  return {
    earnOffers: [
      ...savings.combinedSavingsAssets.map(savingsOffer),
      ...(withStaking ? staking.assets.map(stakingOffer) : []),
    ],
    isLoading:
      savings.isLoadingFlexTariffs ||
      savings.isLoadingFixedTariffs ||
      (withStaking && staking.isLoadingAssets),
  }
}
