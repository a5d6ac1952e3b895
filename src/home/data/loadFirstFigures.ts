import type { CachedDataRecord } from '@/core/storage/asyncStorage'
import { restoreBalances } from '@/wallet/data/balances/restoreBalances'

import { refreshHomeTotal } from './homeTotalRefresh'

/** What the first screens show of a session that has just been restored or begun. */
export function loadFirstFigures(cached: CachedDataRecord): Promise<void> {
  // Ahead of the home tab, which is then drawn with its total from the start.
  refreshHomeTotal()
  return restoreBalances(cached)
}
