/*
 * Keeps the ids of the promo banners that were closed. A whole list can be put in place of the
 * present one, or a single id added to its end, and a completed logout empties it.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit'

import { logout } from '@/session/authActions'

interface PromoBannersState {
  /** In the order in which they were closed. */
  dismissedIds: string[]
}

const initialState: PromoBannersState = { dismissedIds: [] }

const promoBannersSlice = createSlice({
  name: 'promoBanners',
  initialState,
  reducers: {
    setDismissedPromoBanners: (state, { payload }: PayloadAction<string[]>) => {
      state.dismissedIds = payload
    },
    dismissPromoBanner: (state, { payload }: PayloadAction<string>) => {
      // With ['a', 'b'] a second 'a' changes neither the list nor its order.
      if (!state.dismissedIds.includes(payload)) state.dismissedIds.push(payload)
    },
  },
  extraReducers: (builder) => builder.addCase(logout.fulfilled, () => initialState),
})

export const { setDismissedPromoBanners, dismissPromoBanner } = promoBannersSlice.actions
export const promoBannersReducer = promoBannersSlice.reducer
