import { useEffect, useEffectEvent, useState } from 'react'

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

  const offers = [
    ...savings.combinedSavingsAssets.map(savingsOffer),
    ...(withStaking ? staking.assets.map(stakingOffer) : []),
  ]
  // The first ones come all at once: a later one would move those that stand under it.
  const [isKnown, setIsKnown] = useState(offers.length > 0)

  const fetchEarnOffers = () =>
    Promise.all([
      savings.fetchFlexTariffsList(),
      savings.fetchFixedTariffsList(),
      withStaking && staking.fetchAssets(),
    ])
  const load = useEffectEvent(fetchEarnOffers)
  useEffect(() => void load().then(() => setIsKnown(true)), [withStaking])
  useMaintenanceEnd(fetchEarnOffers)

  return {
    earnOffers: isKnown ? offers : [],
    isLoading:
      !isKnown ||
      savings.isLoadingFlexTariffs ||
      savings.isLoadingFixedTariffs ||
      (withStaking && staking.isLoadingAssets),
  }
}
