import { createSlice, type PayloadAction } from '@reduxjs/toolkit'

import type { LanguageCode } from '@/i18n/languages'
import type { AppDispatch } from '@/store'

import { defaultAsset, defaultThemeMode, type ThemeMode } from './constants'
import { setHiddenBalancesAsyncStorage } from './storage/asyncStorage'

/** Preferences and flags that no feature owns. They outlive a sign-out. */
export interface ApplicationState {
  /** Once the server has asked for a captcha, every sign-in and sign-up of this run shows one. */
  captcha: { required: boolean | null }
  theme: ThemeMode
  language: LanguageCode
  /** Lower-case code of the display currency. */
  defaultCurrency: string
  hiddenBalances: boolean
  /** A screen that is not ours is in front: the app lock waits for it. */
  qrCodeActiveAndroid: boolean
  sumSubActiveAndroid: boolean
  sumSubActiveWeb: boolean
  intercomActiveAndroid: boolean
  /** The cover of the app lock is up. */
  screenCovered: boolean
  /** The gate at launch stands before the signed-in area: a lock by itself. */
  launchGateOpen: boolean
  /** A user is signed in and past the gate. */
  signedInAreaOpen: boolean
  /** Referral code for the next sign-up. */
  referrer: string | null
  /** The route layout has been on screen once. */
  hydrated: boolean
  maintenance: { active: boolean; message: string | null }
}

const initialState: ApplicationState = {
  captcha: { required: null },
  theme: defaultThemeMode,
  language: 'en',
  defaultCurrency: defaultAsset,
  hiddenBalances: false,
  qrCodeActiveAndroid: false,
  sumSubActiveAndroid: false,
  sumSubActiveWeb: false,
  intercomActiveAndroid: false,
  screenCovered: false,
  launchGateOpen: false,
  signedInAreaOpen: false,
  referrer: null,
  hydrated: false,
  maintenance: { active: false, message: null },
}

const applicationSlice = createSlice({
  name: 'application',
  initialState,
  reducers: {
    setDefaultCurrency: (state, { payload }: PayloadAction<string>) => {
      state.defaultCurrency = payload
    },
    setTheme: (state, { payload }: PayloadAction<ThemeMode>) => {
      state.theme = payload
    },
    setHiddenBalances: (state, { payload }: PayloadAction<boolean>) => {
      state.hiddenBalances = payload
    },
    setQrCodeActiveAndroid: (state, { payload }: PayloadAction<boolean>) => {
      state.qrCodeActiveAndroid = payload
    },
    setSumSubActiveAndroid: (state, { payload }: PayloadAction<boolean>) => {
      state.sumSubActiveAndroid = payload
    },
    setIntercomActiveAndroid: (state, { payload }: PayloadAction<boolean>) => {
      state.intercomActiveAndroid = payload
    },
    setSumSubActiveWeb: (state, { payload }: PayloadAction<boolean>) => {
      state.sumSubActiveWeb = payload
    },
    setScreenCovered: (state, { payload }: PayloadAction<boolean>) => {
      state.screenCovered = payload
    },
    setLaunchGateOpen: (state, { payload }: PayloadAction<boolean>) => {
      state.launchGateOpen = payload
    },
    setSignedInAreaOpen: (state, { payload }: PayloadAction<boolean>) => {
      state.signedInAreaOpen = payload
    },
    setCaptchaIsRequired: (state) => {
      state.captcha.required = true
    },
    setReferrer: (state, { payload }: PayloadAction<string | null>) => {
      state.referrer = payload
    },
    setHydrated: (state, { payload }: PayloadAction<boolean>) => {
      state.hydrated = payload
    },
    setAppLanguage: (state, { payload }: PayloadAction<LanguageCode>) => {
      state.language = payload
    },
    setMaintenance: (state, { payload }: PayloadAction<{ active: boolean; message?: string | null }>) => {
      state.maintenance = { active: payload.active, message: payload.message ?? null }
    },
  },
})

export const applicationReducer = applicationSlice.reducer

const { setHiddenBalances: showOrHideBalances, ...actions } = applicationSlice.actions

export const {
  setDefaultCurrency,
  setTheme,
  setQrCodeActiveAndroid,
  setSumSubActiveAndroid,
  setIntercomActiveAndroid,
  setSumSubActiveWeb,
  setScreenCovered,
  setLaunchGateOpen,
  setSignedInAreaOpen,
  setCaptchaIsRequired,
  setReferrer,
  setHydrated,
  setAppLanguage,
  setMaintenance,
} = actions

/** Masks or shows all amounts, and remembers the choice on the phone. */
export function setHiddenBalances(hidden: boolean) {
  return (dispatch: AppDispatch): void => {
    dispatch(showOrHideBalances(hidden))
    void setHiddenBalancesAsyncStorage(hidden)
  }
}
