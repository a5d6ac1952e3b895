import { createSlice, isAnyOf } from '@reduxjs/toolkit'

import { isSignedOut } from '@/session/isSignedOut'

import { fetchConfig } from './currenciesActions'
import { balancesRestored, fetchBalances } from './financeActions'
import type { GateCommonConfig } from './FinanceAPI'
import type { TotalValue } from '../balances/walletSummary'

interface CurrenciesState {
  /** The balances are being refreshed; true until the first refresh has settled. */
  isLoading: boolean
  configLoaded: boolean
  /** What all assets are worth together; null until it is known. */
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
  reducers: {},
  extraReducers: (builder) =>
    builder
      .addCase(fetchConfig.fulfilled, (state, { payload }) => {
        state.gatesConfig = payload.gates_common
        state.configLoaded = true
      })
      .addCase(fetchBalances.pending, (state) => {
        state.isLoading = true
      })
      .addMatcher(isAnyOf(fetchBalances.fulfilled, fetchBalances.rejected), (state) => {
        state.isLoading = false
      })
      .addMatcher(isAnyOf(fetchBalances.fulfilled, balancesRestored), (state, { payload }) => {
        if (payload.totalValue) state.totalValue = payload.totalValue
      })
      // The configuration is the same for every user and stays.
      .addMatcher(isSignedOut, (state) => {
        state.totalValue = null
        state.isLoading = true
      }),
})

export const currenciesReducer = currenciesSlice.reducer
