import { createSlice, isFulfilled } from '@reduxjs/toolkit'

import { activateAccount, login, loginSocial, loginTFA } from '@/session/authActions'
import { isSignedOut } from '@/session/isSignedOut'

/** The answers of the card questionnaire, as codes of the service; null until given. */
export interface CardApplicationDraft {
  occupation: string | null
  annual_salary: string | null
  account_purpose: string | null
  expected_monthly_volume: string | null
}

interface CardState {
  applicationDraft: CardApplicationDraft
}

const initialState: CardState = {
  applicationDraft: {
    occupation: null,
    annual_salary: null,
    account_purpose: null,
    expected_monthly_volume: null,
  },
}

const cardSlice = createSlice({
  name: 'card',
  initialState,
  reducers: {},
  extraReducers: (builder) =>
    builder
      .addMatcher(isFulfilled(login, loginTFA, loginSocial, activateAccount), (state) => {
        state.applicationDraft = initialState.applicationDraft
      })
      .addMatcher(isSignedOut, () => initialState),
})

export const cardReducer = cardSlice.reducer
