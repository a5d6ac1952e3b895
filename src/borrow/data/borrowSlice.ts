import { createSlice } from '@reduxjs/toolkit'

import { initialize } from '@/session/authActions'
import { isSignedOut } from '@/session/isSignedOut'

interface BorrowState {
  /** Whom the service may exclude from credit lines. */
  userIdentity: { userId: string | null; userEmail: string | null }
}

const initialState: BorrowState = { userIdentity: { userId: null, userEmail: null } }

const borrowSlice = createSlice({
  name: 'borrow',
  initialState,
  reducers: {},
  extraReducers: (builder) =>
    builder
      .addCase(initialize.fulfilled, (state, { payload: { id, email } }) => {
        state.userIdentity = { userId: id, userEmail: email }
      })
      .addMatcher(isSignedOut, () => initialState),
})

export const borrowReducer = borrowSlice.reducer
