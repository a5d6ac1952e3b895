import { createSlice, type PayloadAction } from '@reduxjs/toolkit'

/**
 * Settings by remote JSON. Whatever the JSON holds is kept, so each reader checks the form it needs. The
 * account lists hold ids and e-mail addresses; until the first remote read they are the text "[]".
 */
export interface FeatureSettings {
  featureCreditLineRestrictionAccounts: unknown
  featureCardAllowedAccounts: unknown
  featureEarnStakingAllowedAccounts: unknown
  /** `storeVersion`: the version in the app store; `storeUpdateVisible`: offer it outside production too. */
  projectConfig: unknown
}

export const defaultFeatureSettings: FeatureSettings = {
  featureCreditLineRestrictionAccounts: '[]',
  featureCardAllowedAccounts: '[]',
  featureEarnStakingAllowedAccounts: '[]',
  projectConfig: {},
}

interface FeatureSettingsState {
  settings: FeatureSettings
  isLoaded: boolean
}

const initialState: FeatureSettingsState = { settings: defaultFeatureSettings, isLoaded: false }

const featureSettingsSlice = createSlice({
  name: 'featureSettings',
  initialState,
  reducers: {
    setFeatureSettings: (_, { payload }: PayloadAction<FeatureSettings>) => ({
      settings: payload,
      isLoaded: true,
    }),
  },
})

export const { setFeatureSettings } = featureSettingsSlice.actions
export const featureSettingsReducer = featureSettingsSlice.reducer
