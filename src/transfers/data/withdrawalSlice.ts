import { createSlice, isAsyncThunkAction } from '@reduxjs/toolkit'

import {
  createWithdrawalRequest,
  emailConfirmationWithdrawalRequest,
  totpConfirmWithdrawalRequest,
} from '@/wallet/data/finance/financeActions'

/** A withdrawal goes on when its screen is left: whichever of its screens is open by then follows it here. */
interface WithdrawalState {
  /** Its request, or one of its codes, is on the way. */
  isSending: boolean
  /** How many the server has accepted. */
  accepted: number
}

const initialState: WithdrawalState = { isSending: false, accepted: 0 }

const withdrawalSlice = createSlice({
  name: 'withdrawal',
  initialState,
  reducers: {
    withdrawalAccepted(state) {
      state.accepted += 1
    },
  },
  extraReducers: (builder) =>
    builder.addMatcher(
      isAsyncThunkAction(
        createWithdrawalRequest,
        totpConfirmWithdrawalRequest,
        emailConfirmationWithdrawalRequest,
      ),
      (state, { meta }) => {
        state.isSending = meta.requestStatus === 'pending'
      },
    ),
})

export const { withdrawalAccepted } = withdrawalSlice.actions
export const withdrawalReducer = withdrawalSlice.reducer
