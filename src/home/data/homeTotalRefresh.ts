/*
 * Starts a fetch of the home total without waiting for it.
 */
import { dispatch } from '@/core/state'
import { fetchHomeTotalBalance } from '@/wallet/data/statistics/statisticsActions'

export function refreshHomeTotal(): void {
  void dispatch(fetchHomeTotalBalance())
}
