import type { AppDispatch } from '@/store'

import { fetchBalances } from './financeActions'

/**
 * For after a transfer that has failed. If only its answer was lost the money has moved, and whoever tries again has
 * to see that. The failure itself has been told: this one keeps quiet.
 */
export function recheckBalances(dispatch: AppDispatch): void {
  void dispatch(fetchBalances())
}
