import { isAnyOf, type Middleware } from '@reduxjs/toolkit'

import { isMobile } from '@/core/platform'
import { setDataAsyncStorage, type CachedDataRecord } from '@/core/storage/asyncStorage'
import type { RootState } from '@/store'

import type { WalletBalances } from './walletSummary'
import { fetchConfig } from '../finance/currenciesActions'
import { fetchBalances } from '../finance/financeActions'
import { fetchWalletSummary } from '../statistics/statisticsActions'

const totalsArrived = isAnyOf(fetchBalances.fulfilled, fetchWalletSummary.fulfilled)

/**
 * Keeps on the phone what the wallet shows at the next launch. It follows what has reached the store, so that
 * the late answer to a former session is not written either.
 */
export const rememberBalances: Middleware<object, RootState> = ({ getState }) => {
  let config: CachedDataRecord['config']

  return (next) => (action) => {
    const result = next(action)
    if (fetchConfig.fulfilled.match(action)) {
      const { currencies, circle_enabled } = action.payload
      config = { currencies, circle_enabled }
    }
    if (isMobile && totalsArrived(action) && (action.payload.total || action.payload.balances)) {
      const { total, totalByAsset } = getState().statisticsStore
      // In one go: the record is large, and every write reads it first.
      void setDataAsyncStorage({
        ...(config && { config }),
        ...(fetchBalances.fulfilled.match(action) && heldBalances(action.payload)),
        statisticsTotalBalance: total,
        statisticsTotalBalanceByAsset: JSON.stringify(totalByAsset),
      })
    }
    return result
  }
}

function heldBalances({ balances, totalValue }: WalletBalances): CachedDataRecord {
  if (!balances) return {}
  return {
    balances,
    total_value: totalValue ? { currency: totalValue.currency.code, value: totalValue.value } : null,
  }
}
