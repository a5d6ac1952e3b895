import { UiRow } from '@/ui/layout/UiRow'
import { usePullToRefresh } from '@/ui/scroll/usePullToRefresh'

import { EarnList } from './EarnList'
import { useSavingsAssets } from '../data/savings/useSavingsAssets'
import { useSavingsOperations } from '../data/savings/useSavingsData'
import { useWalletReload } from '../data/useWalletReload'
import { EarnZeroStateCarousel } from '../onboarding/EarnZeroStateCarousel'
import { ButtonStartEarning } from '../parts/ButtonStartEarning'
import { SkeletonEarnCards } from '../parts/cards/SkeletonEarnCard'
import { SavingsAssetRows } from '../parts/SavingsAssetRows'

/** In place of the segments, for a user past the introduction who has no savings and cannot stake. */
export function EarnZeroStateList({ onRefresh }: { onRefresh: (refreshing: boolean) => void }) {
  const savings = useSavingsOperations()
  const reloadWallet = useWalletReload()
  const assets = useSavingsAssets()

  const { refreshControl } = usePullToRefresh(async () => {
    onRefresh(true)
    await savings.fetchFlexTariffsList()
    await savings.fetchFixedTariffsList()
    await reloadWallet()
    await savings.fetchSummary()
    onRefresh(false)
  })

  const header = (
    <UiRow column offset={40} offsetTop={24} offsetBottom={20} offsetLeft={8} offsetRight={8}>
      <EarnZeroStateCarousel />
      <ButtonStartEarning />
    </UiRow>
  )

  return (
    <EarnList listHeader={header} inView refreshControl={refreshControl}>
      {assets ? <SavingsAssetRows assets={assets} /> : <SkeletonEarnCards />}
    </EarnList>
  )
}
