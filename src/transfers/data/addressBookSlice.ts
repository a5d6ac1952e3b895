import { createSlice } from '@reduxjs/toolkit'

import { type BaseError } from '@/core/errors'

import { fetchWalletAddresses, fetchWhitelistingPeriods, fetchWhitelistingState } from './addressBookActions'
import { type AddressBookEntry, type WhitelistingState } from './addressBookRecords'

type Fetched = 'addresses' | 'whitelisting'

/** What was fetched last. Writes change nothing here: whoever makes one asks for a fresh copy. */
interface AddressBookState {
  addresses: AddressBookEntry[]
  /** Until then an empty list says nothing. */
  hasArrived: boolean
  whitelisting: WhitelistingState | null
  /** In hours. */
  whitelistingPeriods: number[]
  loading: Record<Fetched, boolean>
  errors: Record<Fetched, BaseError | ''>
}

const initialState: AddressBookState = {
  addresses: [],
  hasArrived: false,
  whitelisting: null,
  whitelistingPeriods: [],
  loading: { addresses: true, whitelisting: false },
  errors: { addresses: '', whitelisting: '' },
}

const addressBookSlice = createSlice({
  name: 'address-book',
  initialState,
  reducers: {},
  extraReducers: (builder) =>
    builder
      .addCase(fetchWalletAddresses.pending, (state) => {
        state.loading.addresses = true
        state.errors.addresses = ''
      })
      .addCase(fetchWalletAddresses.fulfilled, (state, { payload }) => {
        state.addresses = payload
        state.hasArrived = true
        state.loading.addresses = false
      })
      .addCase(fetchWalletAddresses.rejected, (state, { payload }) => {
        state.errors.addresses = payload ?? ''
        state.loading.addresses = false
      })
      .addCase(fetchWhitelistingState.pending, (state) => {
        state.loading.whitelisting = true
        state.errors.whitelisting = ''
      })
      .addCase(fetchWhitelistingState.fulfilled, (state, { payload }) => {
        state.whitelisting = payload
        state.loading.whitelisting = false
      })
      .addCase(fetchWhitelistingState.rejected, (state, { payload }) => {
        state.errors.whitelisting = payload ?? ''
        state.loading.whitelisting = false
      })
      .addCase(fetchWhitelistingPeriods.fulfilled, (state, { payload }) => {
        state.whitelistingPeriods = payload.periods
      }),
})

export const addressBookReducer = addressBookSlice.reducer
