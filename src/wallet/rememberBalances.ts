import { isAnyOf, type Middleware } from '@reduxjs/toolkit'
import { setDataAsyncStorage } from '@/core/asyncStorage'
import { isMobile } from '@/core/platform'
import type { RootState } from '@/store'
import { fetchConfig } from './currenciesActions'
import { fetchBalances } from './financeActions'
import { fetchWalletSummary } from './statisticsActions'

const totalsArrived = isAnyOf(fetchBalances.fulfilled, fetchWalletSummary.fulfilled)

/**
 * Keeps on the phone what the wallet shows at the next launch. It follows what has reached the store, so that
 * the late answer to a former session is not written either.
 */
export const rememberBalances: Middleware<object, RootState> =
  ({ getState }) =>
  (next) =>
  (action) => {
    const result = next(action)
    if (!isMobile) return result

    if (fetchConfig.fulfilled.match(action)) {
      const { currencies, circle_enabled } = action.payload
      void setDataAsyncStorage({ config: { currencies, circle_enabled } })
    }
    if (totalsArrived(action)) {
      const { totalValue, balances } = action.payload
      const { total, totalByAsset } = getState().statisticsStore
      void setDataAsyncStorage({
        statisticsTotalBalance: total,
        statisticsTotalBalanceByAsset: JSON.stringify(totalByAsset),
        ...(balances && fetchBalances.fulfilled.match(action)
          ? {
              balances,
              total_value: totalValue
                ? { currency: totalValue.currency.code, value: totalValue.value }
                : null,
            }
          : undefined),
      })
    }
    return result
  }
