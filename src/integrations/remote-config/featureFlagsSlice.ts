/*
 * Keeps the feature flags in a Redux slice, with a mark that tells whether they were loaded. The
 * default object is also the source of the flag names: adding a key there extends both
 * FeatureFlags and the initial state.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit'

export const defaultFeatureFlags = {
  featureCurrencyStatsEnabled: false,
  featureAssetPriceInWallet: false,
  featureAssetMarketData: false,
  featureAddressBook: false,
  featureAddressBookForFiat: false,
  featureWhitelisting: false,
  featureCard: false,
  featureCardReissue: false,
  featureCreditLine: false,
  featureDraftPortfolio: false,
  featureDepositFiatEnableAmountForm: false,
  featureEarn: false,
  featureEarnStaking: false,
}

type FeatureFlag = keyof typeof defaultFeatureFlags
export type FeatureFlags = Record<FeatureFlag, boolean>

interface FeatureFlagsState {
  flags: FeatureFlags
  isLoaded: boolean
}

const initialState: FeatureFlagsState = { flags: defaultFeatureFlags, isLoaded: false }

const featureFlagsSlice = createSlice({
  name: 'featureFlags',
  initialState,
  reducers: {
    // Replaces the map without merging, so the payload must hold each flag. isLoaded turns true
    // even if the payload still equals the defaults.
    setFeatureFlags: (_, { payload }: PayloadAction<FeatureFlags>) => ({ flags: payload, isLoaded: true }),
  },
})

export const { setFeatureFlags } = featureFlagsSlice.actions
export const featureFlagsReducer = featureFlagsSlice.reducer
