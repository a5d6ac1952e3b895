import { useFirstLoad } from '@/core/hooks/useFirstLoad'

import { useSavingsData } from './useSavingsData'

/** The assets that can be saved in, at today's rates; undefined while they are awaited. */
export function useSavingsAssets() {
  const savings = useSavingsData()
  const loaded = useFirstLoad(() =>
    Promise.all([savings.fetchFlexTariffsList(), savings.fetchFixedTariffsList()]),
  )
  const loading = !loaded || savings.isLoadingFlexTariffs || savings.isLoadingFixedTariffs
  // By its fixed tariffs alone an asset would open without its flexible account, and then move in the list.
  const known = savings.flexTariffs.length > 0 || (loaded && savings.fixedTariffs.length > 0)
  return loading && !known ? undefined : savings.combinedSavingsAssets
}
