import { createSlice } from '@reduxjs/toolkit'

import { fetchReferralProgram } from './referralsActions'
import type { ReferralProgram } from './ReferralsAPI'

interface ReferralsState {
  program: ReferralProgram | null
  loadingState: { program: boolean }
}

const initialState: ReferralsState = { program: null, loadingState: { program: false } }

const referralsSlice = createSlice({
  name: 'referrals',
  initialState,
  reducers: {},
  extraReducers: (builder) =>
    builder
      .addCase(fetchReferralProgram.pending, (state) => {
        state.loadingState.program = true
      })
      .addCase(fetchReferralProgram.fulfilled, (state, { payload }) => {
        state.program = payload
        state.loadingState.program = false
      })
      .addCase(fetchReferralProgram.rejected, (state) => {
        state.loadingState.program = false
      }),
})

export const referralsReducer = referralsSlice.reducer
