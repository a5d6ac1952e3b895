import { createSlice } from '@reduxjs/toolkit'

import { isSignedOut } from '@/session/isSignedOut'

/** The estimate that the exchange shows. */
const initialState = {}

const exchangeEstimateSlice = createSlice({
  name: 'exchangeEstimate',
  initialState,
  reducers: {},
  extraReducers: (builder) => builder.addMatcher(isSignedOut, () => initialState),
})

export const exchangeEstimateReducer = exchangeEstimateSlice.reducer
