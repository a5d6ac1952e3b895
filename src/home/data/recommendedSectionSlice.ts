/*
 * Remembers whether the recommended section was dismissed. The flag starts as false, takes the
 * value it is given, false included, and is false again after a completed logout.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit'

import { logout } from '@/session/authActions'

const initialState = { dismissed: false }

const recommendedSectionSlice = createSlice({
  name: 'recommendedSection',
  initialState,
  reducers: {
    setRecommendedDismissed: (state, { payload }: PayloadAction<boolean>) => {
      state.dismissed = payload
    },
  },
  extraReducers: (builder) => builder.addCase(logout.fulfilled, () => initialState),
})

export const { setRecommendedDismissed } = recommendedSectionSlice.actions
export const recommendedSectionReducer = recommendedSectionSlice.reducer
