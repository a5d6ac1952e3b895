import { createSlice, isAsyncThunkAction } from '@reduxjs/toolkit'

import {
  createWithdrawalRequest,
  emailConfirmationWithdrawalRequest,
  getUserWithdrawalFee,
  totpConfirmWithdrawalRequest,
} from '@/wallet/data/finance/financeActions'

/** A withdrawal goes on when its screen is left: whichever of its screens is open by then follows it here. */
interface WithdrawalState {
  /** Its request, or one of its codes, is on the way. */
  isSending: boolean
  /** How many the server has accepted. */
  accepted: number
  /** The last request for a fee, while it is under way. */
  feeRequest?: string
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
    builder
      .addMatcher(
        isAsyncThunkAction(
          createWithdrawalRequest,
          totpConfirmWithdrawalRequest,
          emailConfirmationWithdrawalRequest,
        ),
        (state, { meta }) => {
          state.isSending = meta.requestStatus === 'pending'
        },
      )
      .addMatcher(isAsyncThunkAction(getUserWithdrawalFee), (state, { meta }) => {
        if (meta.requestStatus === 'pending') state.feeRequest = meta.requestId
        else if (state.feeRequest === meta.requestId) state.feeRequest = undefined
      }),
})

export const { withdrawalAccepted } = withdrawalSlice.actions
export const withdrawalReducer = withdrawalSlice.reducer
