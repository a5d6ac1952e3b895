import { createSlice, isAnyOf, type PayloadAction } from '@reduxjs/toolkit'

import { fetchBalances, fetchRecentPayments } from './financeActions'
import type { PaymentRecord } from './FinanceAPI'

interface FinanceState {
  balancesIsLoading: boolean
  /** Transfers that are still under way. */
  recentPayments: PaymentRecord[]
  recentPaymentsIsLoading: boolean
  isVisiblePendingTransfers: boolean
  /** How many transfers have ended without an answer, and up to which of them the figures have been read since. */
  unanswered: { count: number; settled: number }
}

const initialState: FinanceState = {
  balancesIsLoading: true,
  recentPayments: [],
  recentPaymentsIsLoading: false,
  isVisiblePendingTransfers: true,
  unanswered: { count: 0, settled: 0 },
}

const financeSlice = createSlice({
  name: 'finance',
  initialState,
  reducers: {
    setIsVisiblePendingTransfers: (state, { payload }: PayloadAction<boolean>) => {
      state.isVisiblePendingTransfers = payload
    },
    transferUnanswered: ({ unanswered }) => {
      unanswered.count += 1
    },
    transfersSettled: ({ unanswered }, { payload }: PayloadAction<number>) => {
      unanswered.settled = payload
    },
  },
  extraReducers: (builder) =>
    builder
      .addCase(fetchBalances.pending, (state) => {
        state.balancesIsLoading = true
      })
      .addCase(fetchRecentPayments.pending, (state) => {
        state.recentPaymentsIsLoading = true
      })
      .addCase(fetchRecentPayments.fulfilled, (state, { payload }) => {
        state.recentPayments = payload
        state.recentPaymentsIsLoading = false
      })
      .addCase(fetchRecentPayments.rejected, (state) => {
        state.recentPaymentsIsLoading = false
      })
      .addMatcher(isAnyOf(fetchBalances.fulfilled, fetchBalances.rejected), (state) => {
        state.balancesIsLoading = false
      }),
})

export const { setIsVisiblePendingTransfers, transferUnanswered, transfersSettled } = financeSlice.actions
export const financeReducer = financeSlice.reducer
