import { Preloader } from '@/ui/controls/Preloader'
import { UiRow } from '@/ui/layout/UiRow'

import { SavingsAssetRows } from './SavingsAssetRows'
import { useSavingsData } from '../data/savings/useSavingsData'
import { useFirstLoad } from '../data/useFirstLoad'

/** Every asset that can be saved in, at today's rates. */
export function SavingsAssetList() {
  const {
    combinedSavingsAssets,
    isLoadingFlexTariffs,
    isLoadingFixedTariffs,
    fetchFlexTariffsList,
    fetchFixedTariffsList,
  } = useSavingsData()
  const loaded = useFirstLoad(() => Promise.all([fetchFlexTariffsList(), fetchFixedTariffsList()]))

  if (combinedSavingsAssets.length > 0) return <SavingsAssetRows assets={combinedSavingsAssets} />
  if (loaded && !isLoadingFlexTariffs && !isLoadingFixedTariffs) return null
  return (
    <UiRow column offsetTop={24} offsetBottom={24}>
      <Preloader />
    </UiRow>
  )
}
