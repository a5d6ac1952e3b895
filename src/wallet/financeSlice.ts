import { createSlice, type PayloadAction } from '@reduxjs/toolkit'
import { isSignedOut } from '@/session/isSignedOut'
import type { PaymentRecord } from './FinanceAPI'

interface FinanceState {
  balancesIsLoading: boolean
  /** Transfers that are still under way. */
  recentPayments: PaymentRecord[]
  recentPaymentsIsLoading: boolean
  isVisiblePendingTransfers: boolean
}

const initialState: FinanceState = {
  balancesIsLoading: true,
  recentPayments: [],
  recentPaymentsIsLoading: false,
  isVisiblePendingTransfers: true,
}

const financeSlice = createSlice({
  name: 'finance',
  initialState,
  reducers: {
    setIsVisiblePendingTransfers: (state, { payload }: PayloadAction<boolean>) => {
      state.isVisiblePendingTransfers = payload
    },
  },
  extraReducers: (builder) => builder.addMatcher(isSignedOut, () => initialState),
})

export const { setIsVisiblePendingTransfers } = financeSlice.actions
export const financeReducer = financeSlice.reducer
