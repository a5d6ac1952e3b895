import { createSlice } from '@reduxjs/toolkit'

import { isSignedOut } from '@/session/isSignedOut'

/** The user's referral program. */
const initialState = {}

const referralsSlice = createSlice({
  name: 'referrals',
  initialState,
  reducers: {},
  extraReducers: (builder) => builder.addMatcher(isSignedOut, () => initialState),
})

export const referralsReducer = referralsSlice.reducer
