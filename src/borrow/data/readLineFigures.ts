import type { AppDispatch } from '@/store'
import { fetchBalances } from '@/wallet/data/finance/financeActions'

import { fetchAvailableCollateral, fetchSecuredFinancingOne } from './borrowActions'

/** The figures that a change of a line goes by: its own, and those of the wallet. Rejects unless all have come. */
export function readLineFigures(dispatch: AppDispatch, id: string): Promise<unknown> {
  const readLine = async () => {
    const { used } = await dispatch(fetchSecuredFinancingOne({ id })).unwrap()
    return dispatch(fetchAvailableCollateral({ borrow_asset: used.asset.toUpperCase() })).unwrap()
  }
  return Promise.all([readLine(), dispatch(fetchBalances()).unwrap()])
}
