import { createSlice } from '@reduxjs/toolkit'

import { isSignedOut } from '@/session/isSignedOut'

/** The user's stakes. */
const initialState = {}

const stakingSlice = createSlice({
  name: 'staking',
  initialState,
  reducers: {},
  extraReducers: (builder) => builder.addMatcher(isSignedOut, () => initialState),
})

export const stakingReducer = stakingSlice.reducer
