import { createSlice, isAnyOf, type PayloadAction } from '@reduxjs/toolkit'

import { ask, isNews, type AwaitedAnswers } from '@/core/requestStates'

import { fetchBalances, fetchRecentPayments } from './financeActions'
import type { PaymentRecord } from './FinanceAPI'

/** What a form goes by. */
export type Figures = 'balances' | 'exchange' | 'savings' | 'stakes' | 'creditLines'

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
  // An exchange waits for the first balances of this run: those that the phone remembers may be from before one that
  // the end of the last run has cut off.
  unanswered: { count: 0, settled: { balances: 0, exchange: -1, savings: 0, stakes: 0, creditLines: 0 } },
  awaited: {},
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
    transfersSettled: ({ unanswered }, { payload }: PayloadAction<{ figures: Figures; count: number }>) => {
      unanswered.settled[payload.figures] = payload.count
    },
  },
  extraReducers: (builder) =>
    builder
      .addCase(fetchBalances.pending, (state) => {
        state.balancesIsLoading = true
      })
      .addCase(fetchBalances.fulfilled, ({ unanswered: { settled } }) => {
        settled.exchange = Math.max(settled.exchange, 0)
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
