import { createSlice, isAnyOf } from '@reduxjs/toolkit'

import { ask, isNews, type AwaitedAnswers } from '@/core/requestStates'

import { fetchHomeTotalBalance, fetchWalletSummary } from './statisticsActions'
import type { HomeTotalBalanceResult } from './StatisticsAPI'
import { unknownTotal, type AssetTotalBalance, type TotalBalance } from '../balances/walletSummary'
import { balancesRestored, fetchBalances } from '../finance/financeActions'

interface StatisticsState extends AwaitedAnswers {
  isLoading: boolean
  /** Of the changes in value. */
  period: '24H'
  total: TotalBalance
  /** By lower-case asset code. */
  totalByAsset: Record<string, AssetTotalBalance>
  homeTotalBalance: HomeTotalBalanceResult | null
  homeTotalBalanceLoading: boolean
  /** The last request for it. */
  homeTotalRequestId?: string
}

const initialState: StatisticsState = {
  isLoading: true,
  period: '24H',
  total: unknownTotal,
  totalByAsset: {},
  homeTotalBalance: null,
  homeTotalBalanceLoading: true,
  awaited: {},
}

const statisticsSlice = createSlice({
  name: 'statistics',
  initialState,
  reducers: {},
  extraReducers: (builder) =>
    builder
      .addCase(fetchHomeTotalBalance.pending, (state, { meta }) => {
        state.homeTotalRequestId = meta.requestId
        state.homeTotalBalanceLoading = true
        ask(state, 'homeTotal', meta)
      })
      .addCase(fetchHomeTotalBalance.fulfilled, (state, { payload, meta }) => {
        if (!isNews(state, 'homeTotal', meta)) return
        state.homeTotalBalance = payload
        state.homeTotalBalanceLoading = false
      })
      .addCase(fetchHomeTotalBalance.rejected, (state, { meta }) => {
        const others = (state.awaited.homeTotal ?? []).filter((id) => id !== meta.requestId)
        state.awaited.homeTotal = others
        // An earlier request may still bring it.
        state.homeTotalBalanceLoading = others.length > 0
      })
      .addCase(fetchWalletSummary.pending, (state) => {
        state.isLoading = true
      })
      .addMatcher(isAnyOf(fetchWalletSummary.fulfilled, fetchWalletSummary.rejected), (state) => {
        state.isLoading = false
      })
      .addMatcher(
        isAnyOf(fetchBalances.fulfilled, fetchWalletSummary.fulfilled, balancesRestored),
        (state, { payload }) => {
          if (payload.total) state.total = payload.total
          Object.assign(state.totalByAsset, payload.totalByAsset)
        },
      ),
})

export const statisticsReducer = statisticsSlice.reducer
