import { getState } from '@/core/state'
import type { AppDispatch } from '@/store'
import { recheckBalances } from '@/wallet/data/finance/recheckBalances'
import { fetchEarnTotalBalance } from '@/wallet/data/statistics/statisticsActions'

import {
  fetchFixedAccounts,
  fetchSavingsAccount,
  fetchSavingsAccounts,
  fetchSavingsTransactions,
} from './savingsActions'
import { LATEST_COUNT } from '../transactionPages'

/** As `recheckBalances`, for after a deposit or a withdrawal: also reads the lists and the open account again. */
export function recheckSavings(dispatch: AppDispatch): void {
  recheckBalances(dispatch)
  void dispatch(fetchSavingsAccounts())
  void dispatch(fetchFixedAccounts())
  void dispatch(fetchEarnTotalBalance())

  // Whichever is open by now: that of the transfer would take it from the screen.
  const { tariffId, latestOfTariffId } = getState().savingsStore.askedFor
  if (tariffId) void dispatch(fetchSavingsAccount({ tariff_id: tariffId, period: 'ALL' }))
  if (latestOfTariffId) {
    void dispatch(fetchSavingsTransactions({ tariff_id: latestOfTariffId, offset: 0, limit: LATEST_COUNT }))
  }
}
