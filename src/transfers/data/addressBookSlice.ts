import { createSlice } from '@reduxjs/toolkit'

import { type BaseError } from '@/core/errors'
import { ask, isNews, type AwaitedAnswers } from '@/core/requestStates'

import {
  addWalletAddress,
  fetchWalletAddresses,
  fetchWhitelistingPeriods,
  fetchWhitelistingState,
} from './addressBookActions'
import {
  type AddressBookEntry,
  type CreateAddressRequest,
  type WhitelistingState,
} from './addressBookRecords'

type Fetched = 'addresses' | 'whitelisting'

/** What was fetched last. Writes change nothing here: whoever makes one asks for a fresh copy. */
interface AddressBookState extends AwaitedAnswers {
  addresses: AddressBookEntry[]
  /** Until then an empty list says nothing. */
  hasArrived: boolean
  /** The entry that was accepted last. It may wait for the authenticator code. */
  requested: CreateAddressRequest | null
  whitelisting: WhitelistingState | null
  /** In hours. */
  whitelistingPeriods: number[]
  loading: Record<Fetched, boolean>
  errors: Record<Fetched, BaseError | ''>
}

const initialState: AddressBookState = {
  addresses: [],
  hasArrived: false,
  requested: null,
  whitelisting: null,
  whitelistingPeriods: [],
  loading: { addresses: true, whitelisting: false },
  errors: { addresses: '', whitelisting: '' },
  awaited: {},
}

const addressBookSlice = createSlice({
  name: 'address-book',
  initialState,
  reducers: {},
  extraReducers: (builder) =>
    builder
      .addCase(fetchWalletAddresses.pending, (state, { meta }) => {
        ask(state, 'addresses', meta)
        state.loading.addresses = true
        state.errors.addresses = ''
      })
      .addCase(fetchWalletAddresses.fulfilled, (state, { payload, meta }) => {
        if (!isNews(state, 'addresses', meta)) return
        state.addresses = payload
        state.hasArrived = true
        state.loading.addresses = false
      })
      .addCase(fetchWalletAddresses.rejected, (state, { payload, meta }) => {
        // A later request has brought the list, or will tell of its own failure.
        if (state.awaited.addresses?.at(-1) !== meta.requestId) return
        state.errors.addresses = payload ?? ''
        state.loading.addresses = false
      })
      .addCase(addWalletAddress.fulfilled, (state, { meta }) => {
        state.requested = meta.arg
      })
      .addCase(fetchWhitelistingState.pending, (state, { meta }) => {
        ask(state, 'whitelisting', meta)
        state.loading.whitelisting = true
        state.errors.whitelisting = ''
      })
      .addCase(fetchWhitelistingState.fulfilled, (state, { payload, meta }) => {
        if (!isNews(state, 'whitelisting', meta)) return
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
