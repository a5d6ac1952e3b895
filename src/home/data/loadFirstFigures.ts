import type { CachedDataRecord } from '@/core/storage/asyncStorage'
import { restoreBalances } from '@/wallet/data/balances/restoreBalances'

import { fetchHomeTotalAtLaunch } from './homeTotalRefresh'

/** What the first screens show of a session that has just been restored or begun. */
export function loadFirstFigures(cached: CachedDataRecord): Promise<void> {
  fetchHomeTotalAtLaunch()
  return restoreBalances(cached)
}
