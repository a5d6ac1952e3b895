import {
  createSlice,
  isAnyOf,
  isFulfilled,
  isPending,
  isRejected,
  type PayloadAction,
} from '@reduxjs/toolkit'

import type { AccountType, DocumentExpiryStatus, VerificationStatus } from './accountRecord'
import {
  activateAccount,
  changeEmail,
  initialize,
  login,
  loginSocial,
  loginTFA,
  logout,
  resendActivationCode,
  setBaseData,
  signUp,
} from './authActions'

interface AccountState {
  userId: string | null
  /** "totp" with an authenticator app, "disabled" without a second factor, null until it is known. */
  tfa: string | null
  email: string | null
  verificationStatus: VerificationStatus | null
  documentExpiry: DocumentExpiryStatus | null
  accountType: AccountType | null
  /** Unix time in seconds. */
  createdAt: number | null
  name: string | null
  country: string | null
  ip: string | null
  intercomSignature: string | null
  intercomSignatureIOS: string | null
  intercomSignatureAndroid: string | null
  isInterestAccountCorporate: boolean
  sumSubVerificationEnabled: boolean
  /** The language kept on the server; the interface never follows it. */
  language: string | null
}

export interface AuthState extends AccountState {
  loggedIn: boolean
  /** Starts true: what waits for it waits until the first action has settled. */
  isLoading: boolean
  /** The account's fields are filled, from the server or from the last run. */
  initialized: boolean
  /** The new address of a change that waits for its confirmation codes. */
  pendingChangeEmail: string | null
}

const noAccount: AccountState = {
  userId: null,
  tfa: null,
  email: null,
  verificationStatus: null,
  documentExpiry: null,
  accountType: null,
  createdAt: null,
  name: null,
  country: null,
  ip: null,
  intercomSignature: null,
  intercomSignatureIOS: null,
  intercomSignatureAndroid: null,
  isInterestAccountCorporate: false,
  sumSubVerificationEnabled: false,
  language: null,
}

const initialState: AuthState = {
  ...noAccount,
  loggedIn: false,
  isLoading: true,
  initialized: false,
  pendingChangeEmail: null,
}

const showsProgress = [
  login,
  loginTFA,
  activateAccount,
  resendActivationCode,
  signUp,
  initialize,
  logout,
] as const

const authSlice = createSlice({
  name: 'auth',
  initialState,
  reducers: {
    set: (state, { payload }: PayloadAction<Partial<AuthState> | undefined>) => ({ ...state, ...payload }),
    clear: () => ({ ...initialState, isLoading: false }),
    setStatusTFA: (state, { payload }: PayloadAction<'totp' | 'disabled'>) => {
      state.tfa = payload
    },
    clearPendingChangeEmail: (state) => {
      state.pendingChangeEmail = null
    },
  },
  extraReducers: (builder) =>
    builder
      .addCase(initialize.fulfilled, (state, { payload: account }) => ({
        ...state,
        userId: account.id,
        tfa: account.tfa,
        email: account.email,
        name: account.name,
        country: account.country,
        ip: account.ip,
        verificationStatus: account.verification,
        documentExpiry: account.document_expiry,
        createdAt: account.registered,
        accountType: account.account_type,
        intercomSignature: account.intercom_signature,
        intercomSignatureIOS: account.intercom_ios_signature,
        intercomSignatureAndroid: account.intercom_android_signature,
        isInterestAccountCorporate: account.interest_account_corporate,
        sumSubVerificationEnabled: account.sumsub_enabled,
        language: account.lang,
        initialized: true,
        loggedIn: true,
      }))
      .addCase(initialize.rejected, (state, { payload: error }) => {
        if (error?.is('not_authenticated')) state.loggedIn = false
      })
      .addCase(setBaseData.fulfilled, (state, { payload: { document_expiry, ...identity } }) => ({
        ...state,
        ...noAccount,
        ...identity,
        documentExpiry: document_expiry,
        initialized: true,
      }))
      .addCase(logout.fulfilled, (state) => {
        state.loggedIn = false
      })
      .addCase(changeEmail.fulfilled, (state, { meta }) => {
        state.pendingChangeEmail = meta.arg.email
      })
      // Who has signed in is not known yet; it may be somebody else than the account of the last run.
      .addMatcher(isFulfilled(login, loginTFA, activateAccount, loginSocial), (state) => ({
        ...state,
        ...noAccount,
        initialized: false,
        loggedIn: true,
        pendingChangeEmail: null,
      }))
      .addMatcher(isPending(...showsProgress), (state) => {
        state.isLoading = true
      })
      .addMatcher(isAnyOf(isFulfilled(...showsProgress), isRejected(...showsProgress)), (state) => {
        state.isLoading = false
      }),
})

export const { set, clear, setStatusTFA, clearPendingChangeEmail } = authSlice.actions
export const authReducer = authSlice.reducer
