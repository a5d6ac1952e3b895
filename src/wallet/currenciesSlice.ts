/*
 * Holds the total value of the wallet and the gate configuration that the networks have in common.
 * Each setter replaces its part as a whole. Signing out edits the state instead of returning the
 * initial one, which is how gatesConfig outlives the session.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit'
import { isSignedOut } from '@/session/isSignedOut'
import type { GateCommonConfig } from './FinanceAPI'

export interface TotalValue {
  /** Decimal text. */
  value: string
  currency: { code: string; decimalDigits: number }
}

interface CurrenciesState {
  isLoading: boolean
  configLoaded: boolean
  /**
   * Null while no total is known; the setter takes null too, so a total can be withdrawn.
   */
  totalValue: TotalValue | null
  /** By name of the network. */
  gatesConfig: Record<string, GateCommonConfig> | null
}

const initialState: CurrenciesState = {
  isLoading: true,
  configLoaded: false,
  totalValue: null,
  gatesConfig: null,
}

const currenciesSlice = createSlice({
  name: 'currencies',
  initialState,
  reducers: {
    setTotalValueReducer: (state, { payload }: PayloadAction<TotalValue | null>) => {
      state.totalValue = payload
    },
    setGatesConfig: (state, { payload }: PayloadAction<Record<string, GateCommonConfig>>) => {
      state.gatesConfig = payload
    },
  },
  extraReducers: (builder) =>
    // The configuration is the same for every user and stays.
    builder.addMatcher(isSignedOut, (state) => {
      // The total belongs to the user who has left and must not greet the next one.
      state.totalValue = null
      state.isLoading = true
    }),
})

export const { setTotalValueReducer, setGatesConfig } = currenciesSlice.actions
export const currenciesReducer = currenciesSlice.reducer
