import { createSlice, isAnyOf, type PayloadAction } from '@reduxjs/toolkit'

import { ask, isNews, type AwaitedAnswers } from '@/core/requestStates'

import { fetchBalances, fetchRecentPayments } from './financeActions'
import type { PaymentRecord } from './FinanceAPI'

/** What a form goes by. */
export type Figures = 'balances' | 'savings' | 'stakes' | 'creditLines'

interface FinanceState extends AwaitedAnswers {
  balancesIsLoading: boolean
  /** Transfers that are still under way. */
  recentPayments: PaymentRecord[]
  recentPaymentsIsLoading: boolean
  isVisiblePendingTransfers: boolean
  /** How many transfers have ended without an answer, and up to which of them the figures have been read since. */
  unanswered: { count: number; settled: Record<Figures, number> }
}

const initialState: FinanceState = {
  balancesIsLoading: true,
  recentPayments: [],
  recentPaymentsIsLoading: false,
  isVisiblePendingTransfers: true,
  // What takes money from the wallet waits for the first balances of this run: those that the phone remembers may be
  // from before a transfer that the end of the last run has cut off.
  unanswered: { count: 0, settled: { balances: -1, savings: 0, stakes: 0, creditLines: 0 } },
  awaited: {},
}

const financeSlice = createSlice({
  name: 'finance',
  initialState,
  reducers: {
    setIsVisiblePendingTransfers: (state, { payload }: PayloadAction<boolean>) => {
      state.isVisiblePendingTransfers = payload
    },
    transferUnanswered: (state) => {
      state.unanswered.count += 1
      // Balances that were asked for before it say nothing of it.
      delete state.awaited.balances
    },
    transfersSettled: ({ unanswered }, { payload }: PayloadAction<{ figures: Figures; count: number }>) => {
      const { count, settled } = unanswered
      // Figures that were asked for under a former session count transfers of that one.
      if (payload.count <= count) settled[payload.figures] = Math.max(settled[payload.figures], payload.count)
    },
  },
  extraReducers: (builder) =>
    builder
      .addCase(fetchBalances.pending, (state, { meta }) => {
        state.balancesIsLoading = true
        ask(state, 'balances', meta)
      })
      .addCase(fetchBalances.fulfilled, (state, { meta }) => {
        const { count, settled } = state.unanswered
        if (isNews(state, 'balances', meta)) settled.balances = count
      })
      .addCase(fetchRecentPayments.pending, (state, { meta }) => {
        state.recentPaymentsIsLoading = true
        ask(state, 'recentPayments', meta)
      })
      .addCase(fetchRecentPayments.fulfilled, (state, { payload, meta }) => {
        if (isNews(state, 'recentPayments', meta)) state.recentPayments = payload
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
