import { useFirstLoad } from '@/core/hooks/useFirstLoad'

import { useSavingsData } from './useSavingsData'

/** The assets that can be saved in, at today's rates; undefined while they are awaited, null after a failure. */
export function useSavingsAssets() {
  const savings = useSavingsData()
  const load = () => Promise.all([savings.fetchFlexTariffsList(), savings.fetchFixedTariffsList()])
  const loaded = useFirstLoad(load)
  const loading = !loaded || savings.isLoadingFlexTariffs || savings.isLoadingFixedTariffs
  const failed = savings.errors.flexTariffs !== null || savings.errors.fixedTariffs !== null
  // By its fixed tariffs alone an asset would open without its flexible account, and then move in the list.
  const known = savings.flexTariffs.length > 0 || (loaded && savings.fixedTariffs.length > 0)

  if (known) return { assets: savings.combinedSavingsAssets, load }
  if (loading) return { assets: undefined, load }
  return { assets: failed ? null : [], load }
}
