import { createSlice } from '@reduxjs/toolkit'
import { isSignedOut } from '@/session/isSignedOut'

export interface Asset {
  /** In lower case */
  code: string
  ticker: string
  name: string
  /** Address of the logo; empty if there is none */
  logo: string
}

interface AssetsState {
  /** What is known of each asset, by its code in lower case */
  assetsCached: Readonly<Partial<Record<string, Asset>>>
}

const initialState: AssetsState = { assetsCached: {} }

const assetsSlice = createSlice({
  name: 'assets',
  initialState,
  reducers: {},
  extraReducers: (builder) => builder.addMatcher(isSignedOut, () => initialState),
})

export const assetsReducer = assetsSlice.reducer
