import { createSlice } from '@reduxjs/toolkit'

import { isSignedOut } from '@/session/isSignedOut'

/** The user's saved withdrawal addresses. */
const initialState = {}

const addressBookSlice = createSlice({
  name: 'address-book',
  initialState,
  reducers: {},
  extraReducers: (builder) => builder.addMatcher(isSignedOut, () => initialState),
})

export const addressBookReducer = addressBookSlice.reducer
