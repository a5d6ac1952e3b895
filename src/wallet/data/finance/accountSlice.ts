import { createSlice } from '@reduxjs/toolkit'

/** The account itself is kept by the session; nothing of it belongs to the wallet. */
const accountSlice = createSlice({ name: 'account', initialState: {}, reducers: {} })

export const accountReducer = accountSlice.reducer
