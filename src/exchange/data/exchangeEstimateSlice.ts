/*
 * Keeps the current estimate, its error, the seconds to its renewal and the loading flags in the
 * store. A request for an estimate claims the state by writing its id when it starts, and its
 * answer is taken only while that id still stands. No timer runs here: the seconds are set from
 * outside. An execution changes nothing but its own flag, so the figures stay as they are
 * meanwhile.
 */
import { createSlice, isAnyOf, type PayloadAction } from '@reduxjs/toolkit'

import { i18n } from '@/i18n/i18n'

import { fetchExchangeEstimate, fetchExchangeExecute } from './exchangeActions'
import type { ExchangeEstimate } from './ExchangeAPI'
import { matchesExchangeEstimate } from './matchesExchangeEstimate'

/** How long a quote stands before it is renewed. */
export const QUOTE_SECONDS = 30

interface ExchangeEstimateState {
  loadingState: { estimate: boolean; execute: boolean }
  errors: { estimate: { message: string } | null }
  estimate: ExchangeEstimate | null
  /** Of the latest request for an estimate, while it is under way: no other answer counts. */
  requestId: string | null
  /** Until the next renewal. */
  seconds: number
}

const initialState: ExchangeEstimateState = {
  loadingState: { estimate: false, execute: false },
  errors: { estimate: null },
  estimate: null,
  requestId: null,
  seconds: QUOTE_SECONDS,
}

function settle(state: ExchangeEstimateState) {
  state.requestId = null
  state.loadingState.estimate = false
}

const exchangeEstimateSlice = createSlice({
  name: 'exchangeEstimate',
  initialState,
  reducers: {
    // Clearing the id through `settle` also disowns a request under way, so its late answer can't
    // bring a dropped quote back. The execute flag and the seconds are left alone.
    resetEstimate(state) {
      state.estimate = null
      state.errors.estimate = null
      settle(state)
    },
    setEstimateSeconds(state, { payload }: PayloadAction<number>) {
      state.seconds = payload
    },
  },
  // Redux Toolkit wants matchers after the cases, so the shared end of an execution comes last.
  extraReducers: (builder) =>
    builder
      .addCase(fetchExchangeEstimate.pending, (state, { meta }) => {
        // A renewal leaves the former figures in view.
        if (!matchesExchangeEstimate(state.estimate, meta.arg)) state.estimate = null
        state.requestId = meta.requestId
        state.loadingState.estimate = true
        state.errors.estimate = null
      })
      .addCase(fetchExchangeEstimate.fulfilled, (state, { payload, meta }) => {
        if (state.requestId !== meta.requestId) return
        state.estimate = payload
        settle(state)
      })
      .addCase(fetchExchangeEstimate.rejected, (state, { payload, meta }) => {
        if (state.requestId !== meta.requestId) return
        // Without a payload, or a message in it, the general text is used. The estimate isn't
        // cleared, so a failed renewal leaves its figures beside the error.
        state.errors.estimate = { message: payload?.get('message') ?? i18n.t('errors.unknown') }
        settle(state)
      })
      .addCase(fetchExchangeExecute.pending, (state) => {
        state.loadingState.execute = true
      })
      .addMatcher(isAnyOf(fetchExchangeExecute.fulfilled, fetchExchangeExecute.rejected), (state) => {
        state.loadingState.execute = false
      }),
})

export const { resetEstimate, setEstimateSeconds } = exchangeEstimateSlice.actions
export const exchangeEstimateReducer = exchangeEstimateSlice.reducer
