import { createSlice } from '@reduxjs/toolkit'

import { isSignedOut } from '@/session/isSignedOut'

/** The user's savings. */
const initialState = {}

const savingsSlice = createSlice({
  name: 'savings',
  initialState,
  reducers: {},
  extraReducers: (builder) => builder.addMatcher(isSignedOut, () => initialState),
})

export const savingsReducer = savingsSlice.reducer
