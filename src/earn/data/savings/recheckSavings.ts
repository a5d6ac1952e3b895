import { isRefusal } from '@/core/api/isRefusal'
import { getState } from '@/core/state'
import type { AppDispatch } from '@/store'
import { fetchBalances } from '@/wallet/data/finance/financeActions'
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
export function recheckSavings(dispatch: AppDispatch, failure?: unknown): void {
  recheckBalances(dispatch, failure)
  void dispatch(fetchSavingsAccounts())
  void dispatch(fetchFixedAccounts())
  void dispatch(fetchEarnTotalBalance())

  void readOpenAccount(dispatch)
  const { latestOfTariffId } = getState().savingsStore.askedFor
  if (latestOfTariffId) {
    void dispatch(fetchSavingsTransactions({ tariff_id: latestOfTariffId, offset: 0, limit: LATEST_COUNT }))
  }
}

/** Whichever is open by now: that of the transfer would take it from the screen. */
function readOpenAccount(dispatch: AppDispatch) {
  const { tariffId } = getState().savingsStore.askedFor
  return tariffId && dispatch(fetchSavingsAccount({ tariff_id: tariffId, period: 'ALL' }))
}

/** The figures that a form of the savings goes by. Rejects unless all of them have come. */
export async function readSavingsFigures(dispatch: AppDispatch): Promise<void> {
  const [account] = await Promise.all([readOpenAccount(dispatch), dispatch(fetchBalances()).unwrap()])
  // A link may have asked for an account that there is not: no figures are to be had of that.
  if (account && fetchSavingsAccount.rejected.match(account) && !isRefusal(account.payload))
    throw account.payload
}
