import { isRefusal } from '@/core/api/isRefusal'
import { orFoundDone } from '@/core/api/orFoundDone'
import { tryRead } from '@/core/api/readers'
import {
  beginSignOut,
  endsSession,
  forgetLostSession,
  isSigningOut,
  onSessionLost,
  presentSession,
} from '@/core/api/sessionLost'
import { APIError, getError } from '@/core/errors'
import { joinRunning } from '@/core/joinRunning'
import { isMobile } from '@/core/platform'
import { createAppThunk, type ThunkTools } from '@/core/state'
import {
  clearAsyncStorage,
  getDataAsyncStorage,
  removeTransactionIdAsyncStorage,
  setDataAsyncStorage,
} from '@/core/storage/asyncStorage'
import { clearAuthStorage, endedSessions, ENames, getSecureStorage } from '@/core/storage/secureStorage'
import { i18n } from '@/i18n/i18n'
import {
  loginSuccessfulAnalytics,
  registrationEmailVerificationFormSubmit,
} from '@/integrations/analytics/taps'
import { intercomLoginAnonymous } from '@/integrations/support-chat/intercom'
import type { AppDispatch } from '@/store'

import { accountAction } from './accountAction'
import {
  AccountAPI,
  type Activation,
  type EmailConfirmation,
  type PasswordChange,
  type Registration,
  type SocialCredentials,
  type SocialProvider,
} from './AccountAPI'
import { accountRecord, type AccountRecord } from './accountRecord'
import { entering } from './entering'
import { sessionStands } from './sessionStands'
import { forgetUser, introduceUser, servicesStarted } from './userOfServices'

export interface LoginForm {
  email: string
  password: string
  rememberMe: boolean
  captchaToken?: string | null
  /** The two parts of the sign-in proof: for the body and for the header. */
  k: number
  optionValue?: number
}

// The auth slice answers these by name: it is made from the actions below and cannot be imported here.
const clear = { type: 'auth/clear' } as const
const setTfa = (tfa: 'totp' | 'disabled') => ({ type: 'auth/set', payload: { tfa } }) as const

const hasCode = (error: unknown, code: string) => getError(error).is(code)

/** With these the server refuses a code, also one that it has not been sent. */
const codeRefusals = ['tfa_required', 'tfa_invalid_token', 'tfa_token_too_many_unsuccessful_attempts']

export const login = accountAction('auth/login', async (api, form: LoginForm, tools) => {
  const { email, password, rememberMe, captchaToken, k, optionValue } = form
  const credentials = { email, password, remember_me: rememberMe, k, captcha_token: captchaToken }
  const answer = await entering(tools, () => api.login(credentials, optionValue, tools.signal))
  loginSuccessfulAnalytics('email')
  return answer
})

export const loginAppleInit = accountAction('auth/loginAppleInit', (api) => api.loginAppleInit())

export const loginSocial = accountAction(
  'auth/loginSocial',
  async (api, { provider, ...credentials }: SocialCredentials & { provider: SocialProvider }, tools) => {
    const answer = await entering(tools, () => api.loginSocial(provider, credentials, tools.signal))
    loginSuccessfulAnalytics(provider)
    return answer
  },
)

export const loginTFA = accountAction(
  'auth/loginTFA',
  async (api, form: { token: string; loginMethod?: 'email' | SocialProvider }, tools) => {
    const send = () => api.loginTFA(form.token, tools.signal)
    const answer = await entering(tools, send, () => sessionStands(tools.dispatch, tools.signal))
    loginSuccessfulAnalytics(form.loginMethod ?? 'email')
    return answer
  },
)

export const activateAccount = accountAction(
  'auth/activateAccount',
  async (api, activation: Activation, tools) => {
    const send = () => api.activateAccount(activation, tools.signal)
    const answer = await entering(tools, send, () => sessionStands(tools.dispatch, tools.signal))
    registrationEmailVerificationFormSubmit()
    await removeTransactionIdAsyncStorage()
    return answer
  },
)

export const resendActivationCode = accountAction('auth/resendActivationCode', (api) =>
  api.resendActivationCode(),
)

/** The same request for screens that show their own progress: the auth slice does not react. */
export const resendAccountActivationCode = accountAction('auth/resendAccountActivationCode', (api) =>
  api.resendActivationCode(),
)

export const signUp = accountAction('auth/signUp', (api, registration: Registration, { signal }) =>
  api.register({ ...registration, language: registration.language || i18n.locale }, signal),
)

type Changeable = Pick<AccountRecord, 'email' | 'tfa'>

/** What the user has changed while the account was on its way is newer than it. */
function withChanges(account: AccountRecord, before: Changeable, now: Changeable): AccountRecord {
  const newest = (name: keyof Changeable) => (now[name] === before[name] ? account[name] : now[name])
  return { ...account, email: newest('email'), tfa: newest('tfa') }
}

const fetchAccount = async (dispatch: AppDispatch) => (await AccountAPI.open(dispatch)).initialize()

/** The requests for the account so far, and the latest whose answer has been kept. */
const turns = { asked: 0, kept: 0 }

/** Restores the signed-in state at launch and refreshes the account. */
export const initialize = createAppThunk('auth/initialize', async (_: void, { dispatch, getState }) => {
  const before = getState().authStore
  const { loggedIn, initialized } = before
  const endedBefore = endedSessions()
  const stays = () => !isSigningOut() && endedSessions() === endedBefore

  const turn = ++turns.asked
  const request = fetchAccount(dispatch)
  await Promise.allSettled([request, servicesStarted()])
  const answer = await request.catch(async (error: unknown) => {
    if (!hasCode(error, 'not_authenticated')) throw error
    if ((await endsSession(getError(error))) || (!(await presentSession()) && stays())) {
      await forgetLostSession()
      // At launch nobody is signed in yet, but the account and the balances of the last run may be on screen.
      if (loggedIn || initialized) dispatch(clear)
    }
    // The refusal says nothing about a session that has begun meanwhile. That one may be a password reset's, which
    // has no account to show: its refusal ends nothing either.
    if (!(await getSecureStorage(ENames.sid))) throw error
    if (stays()) return fetchAccount(dispatch)
    // After a sign-in the account is asked for anew.
    throw new APIError()
  })
  // Overtaken by the answer to a later request, it says how things were before.
  const newer = turn < turns.kept && tryRead(accountRecord, (await getDataAsyncStorage())?.account)
  const account =
    loggedIn && initialized ? withChanges(newer || answer, before, getState().authStore) : answer
  await introduceUser(account, stays)
  // The user is on the way out: the account is for nobody, and the error has nothing to say.
  if (!stays()) throw new APIError()
  if (isMobile) await setDataAsyncStorage({ account })
  turns.kept = Math.max(turns.kept, turn)
  return account
})

/**
 * Takes the user off the phone once the server has ended the session. Another request may be told so first: then
 * nothing is waited for any longer, lest the next user, who may be signing in already, be taken off instead.
 */
async function leave<Answer>(dispatch: AppDispatch, request: () => Promise<Answer>) {
  const endedBefore = endedSessions()
  let stopListening = () => {}
  const lost = new Promise<void>((resolve) => (stopListening = onSessionLost(resolve)))
  const endSignOut = beginSignOut()
  try {
    const answer = await Promise.race([request(), lost]).catch((error: unknown) => {
      if (endedSessions() === endedBefore) throw error
    })
    await clearAuthStorage()
    dispatch(clear)
    await clearAsyncStorage()
    // The signed-out screens belong to a visitor, who may ask for help too.
    void intercomLoginAnonymous()
    return answer
  } finally {
    stopListening()
    endSignOut()
  }
}

/**
 * The outside services forget the user before the request, whatever becomes of it. Pressed again on another visit to
 * the page it is not sent twice: the second answer could come when the next user is there, and sign them out.
 */
export const logout = accountAction('auth/logout', (api, _: void, { dispatch }) => {
  const endedBefore = endedSessions()
  return joinRunning('logout', () =>
    leave(dispatch, async () => {
      await forgetUser()
      // By now the request would carry the session of whoever signs in next.
      if (endedSessions() !== endedBefore) return undefined
      return api.logout().catch((error: unknown) => {
        // A session that the server no longer knows has ended already.
        if (!hasCode(error, 'not_authenticated')) throw error
      })
    }),
  )
})

/** The session in which a deletion went without an answer, and nobody could say what had become of it. */
let unsettledDeletion: number | undefined

export const deleteAccount = accountAction('auth/deleteAccount', async (api, _: void, { dispatch }) => {
  const endedBefore = endedSessions()
  const answer = await api.delete().catch(async (error: unknown) => {
    if (endedSessions() !== endedBefore) throw error
    // The earlier attempt has succeeded: the session has gone with its account.
    if (unsettledDeletion === endedBefore && hasCode(error, 'not_authenticated')) return
    if (isRefusal(error)) throw error
    // Without an answer the account may be gone all the same, and its session with it.
    const stands = await sessionStands(dispatch)
    if (stands === undefined) unsettledDeletion = endedBefore
    if (stands !== false) throw error
  })
  await leave(dispatch, forgetUser)
  return answer
})

export const passwordReset = accountAction('auth/passwordReset', (api, email: string) =>
  api.resetPasswordRequest(email),
)

export const verifyPasswordResetToken = accountAction(
  'auth/verifyPasswordResetToken',
  (api, token: string, { signal }) => api.verifyPasswordResetToken(token, signal),
)

export const passwordResetTFA = accountAction('auth/passwordResetTFA', (api, form: { token: string }) =>
  api.passwordResetTFA(form.token),
)

export const setNewPassword = accountAction('auth/setNewPassword', (api, password: string) =>
  api.passwordResetSetNew(password),
)

/**
 * Sends a change that needs an authenticator code where there is an authenticator. It may have been switched on or
 * off on another device: whether the server wants a code that was not sent tells how things stand.
 */
async function withCode<Answer>(
  api: AccountAPI,
  { dispatch, getState }: ThunkTools,
  token: string | undefined,
  send: () => Promise<Answer>,
): Promise<Answer> {
  // The server counts a missing code as a wrong one, and soon takes none any more.
  if (!token && getState().authStore.tfa === 'totp') {
    const { tfa } = await api.auth_redirect(api.initialize())
    if (tfa === 'totp') throw new APIError({ code: 'tfa_invalid_token' })
    dispatch(setTfa('disabled'))
  }
  try {
    const answer = await send()
    if (!token) dispatch(setTfa('disabled'))
    return answer
  } catch (error) {
    if (!token && codeRefusals.some((code) => hasCode(error, code))) dispatch(setTfa('totp'))
    throw error
  }
}

export const changePassword = accountAction('auth/changePassword', (api, change: PasswordChange, tools) =>
  withCode(api, tools, change.token, () => api.changePassword(change)),
)

let lastNewEmail: string | undefined

export const changeEmail = accountAction('auth/changeEmail', async (api, change: { email: string }) => {
  lastNewEmail = change.email
  const answer = await api.changeEmail(change)
  // Corrected on another visit to the page: the codes that count are those for the address of the later request.
  if (lastNewEmail !== change.email) throw new APIError()
  return answer
})

export const confirmChangeEmail = accountAction(
  'auth/confirmChangeEmail',
  (api, confirmation: EmailConfirmation, tools) => {
    const newEmail = tools.getState().authStore.pendingChangeEmail?.toLowerCase()
    return withCode(api, tools, confirmation.token, () =>
      orFoundDone(api.confirmChangeEmail(confirmation), {
        isDone: async () => (await api.initialize()).email?.toLowerCase() === newEmail,
        refusalOfRepeat: 'change_email_code_expired',
      }),
    )
  },
)

/** A refusal may tell that it is done already, on another device. */
async function switching<Answer>(dispatch: AppDispatch, request: Promise<Answer>): Promise<Answer> {
  try {
    return await request
  } catch (error) {
    if (hasCode(error, 'tfa_already_enabled')) dispatch(setTfa('totp'))
    if (hasCode(error, 'tfa_already_disabled')) dispatch(setTfa('disabled'))
    throw error
  }
}

const hasTfa = (api: AccountAPI, tfa: 'totp' | 'disabled') => async () => (await api.initialize()).tfa === tfa

export const initializeTFA = accountAction('auth/initializeTFA', (api, _: void, { dispatch }) =>
  switching(dispatch, api.initializeTFA()),
)

export const enableTFA = accountAction('auth/enableTFA', (api, code: string, { dispatch }) =>
  switching(dispatch, orFoundDone(api.enableTFA(code), { isDone: hasTfa(api, 'totp') })),
)

export const disableTFA = accountAction('auth/disableTFA', (api, code: string, { dispatch }) =>
  switching(dispatch, orFoundDone(api.disableTFA(code), { isDone: hasTfa(api, 'disabled') })),
)

/** Shows the account of the last run until the server has answered; signs nobody in. */
export const setBaseData = createAppThunk('auth/setBaseData', (account: AccountRecord) => ({
  userId: account.id,
  tfa: account.tfa,
  email: account.email,
  name: account.name,
  country: account.country,
  ip: account.ip,
  document_expiry: account.document_expiry,
}))
