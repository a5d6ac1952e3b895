import { onSessionLost } from '@/core/api/sessionLost'
import { setHiddenBalances } from '@/core/applicationSlice'
import type { BaseError } from '@/core/errors'
import {
  getDataAsyncStorage,
  getHiddenBalancesAsyncStorage,
  setDataAsyncStorage,
  setHiddenBalancesAsyncStorage,
} from '@/core/storage/asyncStorage'
import {
  ENames,
  getSecureStorage,
  hasAuthStorage,
  removeSecureStorage,
  setSecureStorage,
} from '@/core/storage/secureStorage'
import { notifications } from '@/device/notifications'
import { answerRequests, type TestAnswer, type TestRequest } from '@/device/preview/answerRequests'
import { phone } from '@/device/preview/phone'
import { store } from '@/store'
import { balancesRestored } from '@/wallet/data/finance/financeActions'

import { changeSettings, getActiveSessions } from './accountActions'
import { readAccountRecord } from './accountRecord'
import {
  activateAccount,
  changeEmail,
  changePassword,
  confirmChangeEmail,
  deleteAccount,
  disableTFA,
  enableTFA,
  initialize,
  initializeTFA,
  login,
  loginSocial,
  loginTFA,
  logout,
  setBaseData,
  signUp,
} from './authActions'
import { clear, setStatusTFA } from './authSlice'

const anna = {
  id: 100101,
  email: 'anna@example.com',
  name: 'Anna Berg',
  tfa: 'disabled',
  verification: 'verified',
}
const money = { value: '1200', currency: { code: 'eur', decimalDigits: 2 } }
const refusal = (code: string, status = 401): TestAnswer => ({ status, body: { error: { code } } })

let requests: TestRequest[]

/** Answers by the last part of the path; everything else succeeds. */
function serve(answers: Record<string, TestAnswer | (() => TestAnswer | Promise<TestAnswer>)>): void {
  answerRequests((request) => {
    requests.push(request)
    const answer = answers[request.path.split('/').at(-1) ?? ''] ?? { body: {} }
    return typeof answer === 'function' ? answer() : answer
  })
}

/** What the screen gets from a rejected action. */
function codeOf(attempt: Promise<unknown>): Promise<unknown> {
  return attempt.then(
    () => 'no failure',
    (error: BaseError) => error.get('code'),
  )
}

const turn = () => new Promise((resolve) => setTimeout(resolve, 10))

/** An answer that comes when the test says so. */
function held() {
  let give = (_: TestAnswer) => {}
  const given = new Promise<TestAnswer>((resolve) => (give = resolve))
  return { answer: () => given, give }
}

beforeEach(async () => {
  phone.reset()
  store.dispatch(clear())
  requests = []
  await setSecureStorage(ENames.sid, 'session-1')
})

async function signInAnna(): Promise<void> {
  serve({ initialize: { body: anna } })
  await store.dispatch(initialize()).unwrap()
  store.dispatch(balancesRestored({ currencies: {}, totalValue: money }))
}

test('the sign-in carries its proof, and no header for a proof of zero', async () => {
  serve({})
  const form = { email: 'anna@example.com', password: 'Secret-pass-1', rememberMe: true, k: 37527 }
  await store.dispatch(login({ ...form, optionValue: 3762742636 })).unwrap()
  await store.dispatch(login({ ...form, optionValue: 0 })).unwrap()

  const [first, second] = requests
  expect(first?.body).toEqual({
    email: 'anna@example.com',
    password: 'Secret-pass-1',
    remember_me: true,
    k: 37527,
    captcha_token: null,
  })
  expect(first?.headers['x-mreq-id']).toBe('3762742636')
  expect(second?.headers).not.toHaveProperty('x-mreq-id')
  expect(store.getState().authStore.loggedIn).toBe(true)
})

const credentials = { email: 'ben@example.com', password: 'Secret-pass-1', rememberMe: true, k: 1 }
const lost: TestAnswer = { status: 500, body: { error: { code: 'internal_error' } } }

test.each([
  ['tfa', () => store.dispatch(loginTFA({ token: '123456' })).unwrap()],
  ['activate', () => store.dispatch(activateAccount({ token: '123456' })).unwrap()],
  ['delete', () => store.dispatch(deleteAccount()).unwrap()],
])('when the answer to "%s" is lost, the account tells what has become of it', async (path, send) => {
  const leaves = path === 'delete'
  for (const [account, outcome, session] of [
    [{ body: anna }, leaves ? 'internal_error' : 'no failure', 'session-1'],
    [refusal('not_authenticated'), leaves ? 'no failure' : 'internal_error', leaves ? null : 'session-1'],
    // Nobody can say: an account is still there, a sign-in has not come about.
    [lost, 'internal_error', leaves ? 'session-1' : null],
  ] as const) {
    await setSecureStorage(ENames.sid, 'session-1')
    await setDataAsyncStorage({ account: readAccountRecord(anna) })
    serve({ [path]: lost, initialize: account })
    expect(await codeOf(send())).toBe(outcome)
    expect(await getSecureStorage(ENames.sid)).toBe(session)
    if (outcome === 'no failure') expect(await getDataAsyncStorage()).toBeNull()
  }
})

const firstSteps = [
  ['login', () => store.dispatch(login(credentials)).unwrap()],
  [
    'google',
    () => store.dispatch(loginSocial({ provider: 'google', id_token: 'x', remember_me: true })).unwrap(),
  ],
] as const

test.each(firstSteps)(
  'when the answer to "%s" is lost, nothing of the last user remains',
  async (path, send) => {
    await setDataAsyncStorage({ account: readAccountRecord(anna) })
    serve({ [path]: lost, initialize: { body: anna } })
    expect(await codeOf(send())).toBe('internal_error')
    expect(await getSecureStorage(ENames.sid)).toBeNull()
    expect(await getDataAsyncStorage()).toBeNull()
  },
)

test.each([
  ['without a session', null, 'login'],
  ['with the session of its first step', 'session-1', 'login'],
  ['while the account is asked', 'session-1', 'initialize'],
])('a sign-in that is given up, %s, lets nobody in, however it is answered', async (_, session, path) => {
  if (!session) await removeSecureStorage(ENames.sid)
  const late = held()
  serve({ tfa: lost, initialize: { body: anna }, [path]: late.answer })
  const attempt =
    path === 'login' ? store.dispatch(login(credentials)) : store.dispatch(loginTFA({ token: '123456' }))
  await turn()
  attempt.abort()
  late.give({ body: anna, headers: { 'x-vl-sid': 'session-2' } })
  await turn()
  expect(store.getState().authStore.loggedIn).toBe(false)
  expect(await hasAuthStorage()).toBe(false)
})

test('a sign-in does not end the session of another that has overtaken it', async () => {
  await removeSecureStorage(ENames.sid)
  serve({ login: held().answer, google: { body: {}, headers: { 'x-vl-sid': 'session-2' } } })
  const overtaken = store.dispatch(login(credentials))
  await turn()
  await store.dispatch(loginSocial({ provider: 'google', id_token: 'x', remember_me: true })).unwrap()
  overtaken.abort()
  await turn()
  expect(await getSecureStorage(ENames.sid)).toBe('session-2')
})

test('a code that meets maintenance can be sent again', async () => {
  serve({ tfa: { status: 503, body: { maintenance: true, status: 'maintenance' } }, initialize: lost })
  await store.dispatch(loginTFA({ token: '123456' }))
  expect(await getSecureStorage(ENames.sid)).toBe('session-1')
})

test('hidden amounts begin anew with each user, on the screen and on the phone', async () => {
  store.dispatch(setHiddenBalances(true))
  serve({})
  await store.dispatch(login(credentials)).unwrap()
  expect(store.getState().applicationStore.hiddenBalances).toBe(false)
  expect(await getHiddenBalancesAsyncStorage()).toBe(false)
})

test('a registration without language, captcha and referrer says so', async () => {
  serve({})
  await store
    .dispatch(signUp({ email: 'otto@example.com', password: 'Blue-river-42', subscribe: false }))
    .unwrap()
  expect(requests[0]?.body).toMatchObject({ language: 'en', captcha_token: null, referral_code: null })
})

test.each(firstSteps)(
  '"%s" lets a user in, and drops what the phone has kept of the former',
  async (_, send) => {
    await setDataAsyncStorage({
      account: readAccountRecord(anna),
      total_value: { currency: 'eur', value: '1200' },
    })
    await store.dispatch(setBaseData(readAccountRecord(anna)))
    await notifications.show({ id: '1', channelId: '1', title: 'Deposit', body: '0.01 BTC', data: {} })
    serve({})
    await send()
    expect(await getDataAsyncStorage()).toBeNull()
    expect(phone.state().notifications).toEqual([])
    expect(store.getState().authStore).toMatchObject({ loggedIn: true, userId: null, email: null })
  },
)

test('a provider that is no path segment is never sent', async () => {
  serve({})
  const provider = '../delete' as 'google'
  const attempt = store.dispatch(loginSocial({ provider, id_token: 'x', remember_me: true })).unwrap()
  expect(await codeOf(attempt)).toBe('unknown_error')
  expect(requests.filter(({ method }) => method === 'POST')).toEqual([])
})

test('the account is restored, introduced to the services and kept for the next launch', async () => {
  await setDataAsyncStorage({ account: readAccountRecord(anna), devicePushToken: 'push-1' })
  await signInAnna()
  expect(store.getState().authStore).toMatchObject({
    loggedIn: true,
    initialized: true,
    isLoading: false,
    userId: '100101',
    verificationStatus: 'verified',
    documentExpiry: null,
  })
  expect(phone.calls({ service: 'crashlytics' }).at(-1)?.arguments).toEqual(['100101'])
  expect(await getDataAsyncStorage()).toMatchObject({ account: { id: '100101' }, devicePushToken: 'push-1' })
})

test('an answer that is no account signs nobody in', async () => {
  serve({ initialize: { body: 'Service page' } })
  expect(await codeOf(store.dispatch(initialize()).unwrap())).toBe('unknown_error')
  expect(store.getState().authStore.loggedIn).toBe(false)
})

test('a session refused at launch takes the restored account and its money off the screen', async () => {
  await setDataAsyncStorage({ account: readAccountRecord(anna) })
  await store.dispatch(setBaseData(readAccountRecord(anna)))
  store.dispatch(balancesRestored({ currencies: {}, totalValue: money }))
  serve({ initialize: refusal('not_authenticated') })

  expect(await codeOf(store.dispatch(initialize()).unwrap())).toBe('not_authenticated')
  expect(store.getState().authStore).toMatchObject({ loggedIn: false, userId: null, email: null })
  expect(store.getState().currenciesStore.totalValue).toBeNull()
  expect(await hasAuthStorage()).toBe(false)
  expect(await getDataAsyncStorage()).toBeNull()
})

test('a lost connection leaves the user signed in', async () => {
  await signInAnna()
  answerRequests(() => {
    throw new Error('Network Error')
  })
  for (const action of [initialize, logout]) {
    expect(await codeOf(store.dispatch(action()).unwrap())).toBe('network_error')
  }
  expect(store.getState().authStore).toMatchObject({ loggedIn: true, userId: '100101' })
  expect(store.getState().currenciesStore.totalValue).toEqual(money)
  expect(await hasAuthStorage()).toBe(true)
})

test('the refusal of a session that has been replaced does not end the new one', async () => {
  let calls = 0
  serve({
    async initialize() {
      calls += 1
      if (calls > 1) return { body: anna }
      await setSecureStorage(ENames.sid, 'session-2')
      return refusal('not_authenticated')
    },
  })
  await store.dispatch(initialize()).unwrap()
  expect(requests.map(({ headers }) => headers['x-vl-sid'])).toEqual(['session-1', 'session-2'])
  expect(await getSecureStorage(ENames.sid)).toBe('session-2')
})

test.each([ENames.sid, ENames.sidTemp])(
  'the late refusal of the launch spares a reset that has begun meanwhile under %s',
  async (entry) => {
    await removeSecureStorage(ENames.sid)
    serve({
      async initialize() {
        await setSecureStorage(entry, `reset-${entry}`)
        return refusal('not_authenticated')
      },
    })
    await store.dispatch(initialize())
    expect(await getSecureStorage(entry)).toBe(`reset-${entry}`)
  },
)

test('the late refusal of the launch spares whoever has signed in meanwhile', async () => {
  await removeSecureStorage(ENames.sid)
  const late = held()
  serve({ initialize: late.answer, login: { body: {}, headers: { 'x-vl-sid': 'session-2' } } })
  const launch = store.dispatch(initialize())
  await turn()
  await store.dispatch(login(credentials)).unwrap()
  late.give(refusal('not_authenticated'))
  await launch
  expect(store.getState().authStore.loggedIn).toBe(true)
})

test('so does one while the phone is still forgetting the last session', async () => {
  await removeSecureStorage(ENames.sid)
  serve({ initialize: refusal('not_authenticated') })
  const stop = onSessionLost(() => {
    void setSecureStorage(ENames.sid, 'session-2')
    store.dispatch(login.fulfilled(undefined, '', credentials))
  })
  await store.dispatch(initialize())
  stop()
  expect(store.getState().authStore.loggedIn).toBe(true)
})

test.each([
  ['lost', 'not_authenticated'],
  ['left', null],
])('a request that is refused after the session was %s fails with the code %p', async (how, code) => {
  await setSecureStorage(ENames.sid, how)
  await signInAnna()
  const late = held()
  serve({ initialize: late.answer, 'active-sessions': refusal('not_authenticated') })
  const second = codeOf(store.dispatch(initialize()).unwrap())
  await turn()
  await (how === 'left' ? store.dispatch(logout()) : store.dispatch(getActiveSessions()))
  late.give(refusal('not_authenticated'))
  expect(await second).toBe(code)
})

test('whatever is answered during a sign-out, nothing of the user remains', async () => {
  await signInAnna()
  await setHiddenBalancesAsyncStorage(true)
  const out = held()
  const late = held()
  serve({
    logout: out.answer,
    initialize: { body: anna },
    'active-sessions': refusal('not_authenticated'),
    'change-settings': late.answer,
  })
  const lastRefused = store.dispatch(changeSettings({ language: 'de' }))
  const signOut = store.dispatch(logout()).unwrap()
  await turn()
  await store.dispatch(initialize())
  expect(phone.calls({ service: 'crashlytics' }).at(-1)?.arguments).not.toEqual(['100101'])
  const refused = await store.dispatch(getActiveSessions())
  out.give({ body: {} })
  await signOut
  late.give(refusal('not_authenticated'))
  // Who has just signed out is not told that the session has expired.
  for (const { payload } of [refused, await lastRefused]) {
    expect((payload as BaseError).get('message')).toBeNull()
  }
  expect([await getHiddenBalancesAsyncStorage(), await getDataAsyncStorage()]).toEqual([null, null])
})

test.each(['server', 'crash reporting'])(
  'a sign-out that the %s answers late does not end the session that has begun meanwhile',
  async (late) => {
    await signInAnna()
    if (late !== 'server') phone.set({ faults: { crashlytics: 'hang' } })
    const out = held()
    serve({
      logout: out.answer,
      'active-sessions': refusal('not_authenticated'),
      login: { body: {}, headers: { 'x-vl-sid': 'session-2' } },
    })
    jest.useFakeTimers()
    const signOut = store.dispatch(logout())
    await jest.advanceTimersByTimeAsync(10)
    await store.dispatch(getActiveSessions())
    await jest.advanceTimersByTimeAsync(10)
    await store
      .dispatch(login({ email: 'ben@example.com', password: 'Secret-pass-1', rememberMe: true, k: 1 }))
      .unwrap()
    out.give({ body: {} })
    await jest.advanceTimersByTimeAsync(20_000)
    jest.useRealTimers()
    await signOut
    expect(store.getState().authStore.loggedIn).toBe(true)
    expect(await getSecureStorage(ENames.sid)).toBe('session-2')
  },
)

test.each([
  ['accepted', { body: {} }],
  ['answered by a server that no longer knows the session', refusal('not_authenticated')],
])('signing out, %s: services first, then the request, then what is kept', async (_, answer) => {
  phone.set({ build: { app: { intercomAppId: 'chat' } } })
  await signInAnna()
  await setSecureStorage(ENames.biometrySeen, 'fingerprint')
  phone.clearCalls()
  const before: string[] = []
  serve({
    logout() {
      before.push(...phone.calls().map(({ service, operation }) => `${service}.${operation}`))
      return answer
    },
  })
  await store.dispatch(logout()).unwrap()

  expect(before).toEqual(expect.arrayContaining(['intercom.logout', 'crashlytics.setUserId']))
  expect(before).not.toContain('secureStore.remove')
  const removed = phone.calls({ operation: 'remove' }).map((call) => call.arguments[0])
  expect(removed.indexOf('x-vl-sid')).toBeLessThan(removed.indexOf('data'))
  expect(store.getState().authStore).toMatchObject({ loggedIn: false, userId: null })
  expect(store.getState().currenciesStore.totalValue).toBeNull()
  expect(await getDataAsyncStorage()).toBeNull()
  expect(await hasAuthStorage()).toBe(false)
  expect(await getSecureStorage(ENames.biometrySeen)).toBe('fingerprint')
})

test('an answer that comes after the user has gone brings nobody back', async () => {
  await signInAnna()
  let answerLate = (_: TestAnswer) => {}
  serve({ initialize: () => new Promise((resolve) => (answerLate = resolve)) })
  const refresh = store.dispatch(initialize())
  await new Promise((resolve) => setTimeout(resolve))
  await store.dispatch(logout())
  phone.clearCalls()
  answerLate({ body: anna, headers: { 'x-vl-sid': 'renewed' } })
  await refresh
  expect(store.getState().authStore).toMatchObject({ loggedIn: false, isLoading: false, userId: null })
  expect(phone.calls({ service: 'crashlytics' })).toEqual([])
  expect(await getDataAsyncStorage()).toBeNull()
  expect(await hasAuthStorage()).toBe(false)
})

test('a sign-out that is asked for twice is one request, whose end frees the next user', async () => {
  await signInAnna()
  const [first, second] = [held(), held()]
  const answers = [first, second]
  serve({
    logout: () => answers.shift()?.answer() ?? { body: {} },
    login: { body: {}, headers: { 'x-vl-sid': 'session-2' } },
  })
  const signOuts = [store.dispatch(logout()), store.dispatch(logout())]
  await turn()
  first.give({ body: {} })
  await signOuts[0]
  await store
    .dispatch(login({ email: 'ben@example.com', password: 'Secret-pass-1', rememberMe: true, k: 1 }))
    .unwrap()
  second.give({ body: {} })
  await signOuts[1]
  expect(store.getState().authStore.loggedIn).toBe(true)
  expect(await getSecureStorage(ENames.sid)).toBe('session-2')
})

test('a support chat that never answers keeps nobody signed in', async () => {
  await signInAnna()
  phone.set({ build: { app: { intercomAppId: 'chat' } }, faults: { intercom: 'hang' } })
  serve({})
  jest.useFakeTimers()
  void store.dispatch(logout())
  await jest.advanceTimersByTimeAsync(10_000)
  jest.useRealTimers()
  expect(await hasAuthStorage()).toBe(false)
  expect(store.getState().authStore.loggedIn).toBe(false)
})

test('a refused deletion changes nothing, an accepted one clears the phone', async () => {
  await signInAnna()
  phone.clearCalls()
  serve({ delete: refusal('delete_account_non_zero_balance', 400) })
  expect(await codeOf(store.dispatch(deleteAccount()).unwrap())).toBe('delete_account_non_zero_balance')
  expect(phone.calls({ service: 'intercom' })).toEqual([])
  expect(await getDataAsyncStorage()).not.toBeNull()

  serve({})
  await store.dispatch(deleteAccount()).unwrap()
  expect(store.getState().authStore.loggedIn).toBe(false)
  expect(store.getState().currenciesStore.totalValue).toBeNull()
  expect(await getDataAsyncStorage()).toBeNull()
  expect(await hasAuthStorage()).toBe(false)
})

test('a deletion that nobody could tell of is known by the lost session of the next attempt', async () => {
  await signInAnna()
  const expired = refusal('not_authenticated')
  serve({ delete: expired })
  expect(await codeOf(store.dispatch(deleteAccount()).unwrap())).toBe('not_authenticated')
  expect(await hasAuthStorage()).toBe(true)

  serve({ delete: lost, initialize: lost })
  expect(await codeOf(store.dispatch(deleteAccount()).unwrap())).toBe('internal_error')
  serve({ delete: expired })
  expect(await codeOf(store.dispatch(deleteAccount()).unwrap())).toBe('no failure')
  expect(await getDataAsyncStorage()).toBeNull()
  expect(await hasAuthStorage()).toBe(false)
})

test('the server corrects what the app believes of the second factor', async () => {
  await signInAnna()
  const on = refusal('tfa_already_enabled', 400)
  serve({ initialize: on, enable: on, disable: refusal('tfa_already_disabled', 400) })
  expect(await codeOf(store.dispatch(initializeTFA()).unwrap())).toBe('tfa_already_enabled')
  expect(store.getState().authStore.tfa).toBe('totp')
  expect(await codeOf(store.dispatch(disableTFA('123456')).unwrap())).toBe('tfa_already_disabled')
  expect(store.getState().authStore.tfa).toBe('disabled')
  await store.dispatch(enableTFA('123456'))
  expect(store.getState().authStore.tfa).toBe('totp')
})

const passwords = { current_password: 'Secret-pass-1', new_password: 'Blue-river-42' }
const mailedCodes = { previous_email_code: '123456', new_email_code: '654321' }

test.each([
  ['change-password', () => store.dispatch(changePassword(passwords)).unwrap()],
  ['confirm', () => store.dispatch(confirmChangeEmail(mailedCodes)).unwrap()],
])('whether "%s" wants a code tells whether there is an authenticator', async (path, change) => {
  await signInAnna()
  const account = (tfa: string): TestAnswer => ({ body: { ...anna, tfa } })
  for (const [answer, initialize, tfa] of [
    [refusal('invalid_credentials_password', 400), lost, 'disabled'],
    [refusal('tfa_invalid_token', 400), lost, 'totp'],
    // The server would count the missing code as a wrong one.
    [{ body: {} }, account('totp'), 'totp'],
    [{ body: {} }, account('disabled'), 'disabled'],
  ] as const) {
    serve({ [path]: answer, initialize })
    await codeOf(change())
    expect(store.getState().authStore.tfa).toBe(tfa)
  }
  expect(requests.filter((request) => request.path.endsWith(path))).toHaveLength(3)
})

test.each([
  ['enable', { tfa: 'totp' }, () => store.dispatch(enableTFA('123456')).unwrap()],
  ['disable', { tfa: 'disabled' }, () => store.dispatch(disableTFA('123456')).unwrap()],
  ['confirm', { email: 'New@example.com' }, () => store.dispatch(confirmChangeEmail(mailedCodes)).unwrap()],
])('the account tells of "%s" when the answer is lost', async (path, changed, change) => {
  await signInAnna()
  const before = { ...anna, tfa: path === 'disable' ? 'totp' : 'disabled' }
  serve({})
  await store.dispatch(changeEmail({ email: 'new@example.com' })).unwrap()
  for (const [account, outcome] of [
    [before, 'internal_error'],
    [{ ...before, ...changed }, 'no failure'],
  ] as const) {
    serve({ [path]: lost, initialize: { body: account } })
    expect(await codeOf(change())).toBe(outcome)
  }
})

test('the address that waits for its codes is the last one given, in whatever order the answers come', async () => {
  await signInAnna()
  const slow = held()
  serve({ 'change-email': slow.answer })
  const overtaken = store.dispatch(changeEmail({ email: 'anna@example.con' }))
  await turn()
  serve({})
  await store.dispatch(changeEmail({ email: 'berg@example.com' }))
  slow.give({ body: {} })
  await overtaken
  expect(store.getState().authStore.pendingChangeEmail).toBe('berg@example.com')
})

test('a slow account undoes neither what the user has changed meanwhile nor what a later answer has said', async () => {
  await signInAnna()
  const slow = held()
  serve({ initialize: slow.answer })
  const overtaken = store.dispatch(initialize())
  await turn()

  serve({ initialize: { body: { ...anna, email: 'berg@example.com', verification: 'rejected' } } })
  await store.dispatch(initialize())
  store.dispatch(setStatusTFA('totp'))
  slow.give({ body: anna })
  await overtaken

  const changed = { email: 'berg@example.com', tfa: 'totp' }
  expect(store.getState().authStore).toMatchObject({ ...changed, verificationStatus: 'rejected' })
  expect(await getDataAsyncStorage()).toMatchObject({ account: changed })
})

test.each([
  [{ totp_secret_key: 'JBSWY3DP' }, 'no failure'],
  [{ totp_secret_key: '', totp_provisioning_url: 'otpauth://totp/anna' }, 'no failure'],
  [{}, 'unknown_error'],
])('the setup of an authenticator needs a key or an address: %j', async (body, outcome) => {
  serve({ initialize: { body } })
  expect(await codeOf(store.dispatch(initializeTFA()).unwrap())).toBe(outcome)
})
