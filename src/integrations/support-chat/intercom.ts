import { setIntercomActiveAndroid } from '@/core/applicationSlice'
import { config, isDevEnv } from '@/core/config'
import { createQueue } from '@/core/createQueue'
import { isMobile } from '@/core/platform'
import {
  EAsyncStorageKey,
  getAsyncStorage,
  removeAsyncStorage,
  setAsyncStorage,
} from '@/core/storage/asyncStorage'
import { i18n } from '@/i18n/i18n'
import { sentry } from '@/integrations/monitoring/sentry'
import { intercom, type IntercomSpace } from '@/integrations/sdk/intercom'
import { messaging } from '@/integrations/sdk/messaging'
import type { AuthState } from '@/session/authSlice'
import type { AppDispatch } from '@/store'

/** The signed-in user, as the auth slice knows them. */
export type IntercomUser = Pick<
  AuthState,
  'userId' | 'name' | 'email' | 'createdAt' | 'intercomSignatureAndroid'
>

/** All of them have to agree before the chat shows messages by itself. */
export enum IntercomVisibilitySource {
  BiometricGate = 'biometricGate',
  LockScreen = 'lockScreen',
}

export enum IntercomScreen {
  Home = 'home',
  Chat = 'chat',
}

/** Who is logged in to the chat: a user, or null for a visitor. */
interface StoredLogin {
  userId: string | null
}

const visibility = {
  [IntercomVisibilitySource.BiometricGate]: false,
  [IntercomVisibilitySource.LockScreen]: true,
}

/** Logs in whoever the chat was last made ready for. */
let loginAgain = () => loginAnonymousIntercomUser(i18n.locale)

/** The service mixes users up when calls overlap. */
const runInIntercomQueue = createQueue()

/** Without a key the chat stays closed, and nothing waits for it. */
function isConfigured(): boolean {
  return isMobile && Boolean(config().intercomAppId)
}

/** Runs an operation in the queue; a failure is reported and goes no further. Gives whether it succeeded. */
async function attempt(words: string, operation: () => Promise<void>): Promise<boolean> {
  if (!isConfigured()) return true
  try {
    await runInIntercomQueue(operation)
    return true
  } catch (error) {
    reportIntercomError(words, error)
    return false
  }
}

/** Logs a user in, or a visitor where there is none. */
export async function configureIntercom(user?: IntercomUser, language?: string): Promise<void> {
  const languageOverride = language || undefined
  loginAgain = () => (user ? loginIdentifiedIntercomUser(user) : loginAnonymousIntercomUser(languageOverride))
  if (!user) {
    await attempt('configuring visitor', () => loginAnonymousIntercomUser(languageOverride))
    return
  }
  await attempt('configuring user', async () => {
    await loginIdentifiedIntercomUser(user)
    await intercom.updateUser({
      ...(user.name && { name: user.name }),
      ...(user.createdAt !== null && { signed_up_at: user.createdAt }),
      ...(languageOverride && { languageOverride }),
    })
    await sendCurrentPushTokenToIntercom()
  })
}

export async function intercomLoginAnonymous(): Promise<void> {
  await configureIntercom(undefined, i18n.locale)
  if (!isConfigured()) return
  try {
    // A visitor has nothing to hide, whatever the sources still say of the user before.
    await intercom.setMessagesVisible(true)
  } catch (error) {
    reportIntercomError('showing in-app messages', error)
  }
}

/** Lets somebody ask for help while the app is locked, as a visitor. Gives whether the chat may be opened. */
export function intercomLoginLockedAnonymous(): Promise<boolean> {
  return attempt('configuring locked visitor', () => loginAnonymousIntercomUser(i18n.locale))
}

export async function intercomLogout(): Promise<void> {
  visibility[IntercomVisibilitySource.BiometricGate] = false
  await attempt('logging out', async () => {
    await removeAsyncStorage(EAsyncStorageKey.intercomUser)
    await intercom.logout()
    await applyInAppMessageVisibility()
  })
}

export async function intercomSetInAppMessageVisibility(
  source: IntercomVisibilitySource,
  visible: boolean,
): Promise<void> {
  visibility[source] = visible
  if (isConfigured()) await applyInAppMessageVisibility()
}

function applyInAppMessageVisibility(): Promise<void> {
  return intercom.setMessagesVisible(Object.values(visibility).every(Boolean))
}

export function intercomDisplayHelpCenter(dispatch: AppDispatch): Promise<void> {
  return presentIntercomSpace('help', dispatch)
}

export function intercomDisplayChat(dispatch: AppDispatch): Promise<void> {
  return presentIntercomSpace('messages', dispatch)
}

export function intercomDisplayHome(dispatch: AppDispatch): Promise<void> {
  return presentIntercomSpace('home', dispatch)
}

export function intercomDisplayMessenger(dispatch: AppDispatch, screen = IntercomScreen.Home): Promise<void> {
  return screen === IntercomScreen.Chat ? intercomDisplayChat(dispatch) : intercomDisplayHome(dispatch)
}

async function presentIntercomSpace(space: IntercomSpace, dispatch: AppDispatch): Promise<void> {
  if (!isConfigured()) return
  await runInIntercomQueue(async () => {
    // Without a login the service opens nothing. The last one may have failed, or ended with a sign-out that did.
    if (!(await intercom.isLoggedIn())) await loginAgain().catch(() => {})
    changeIntercomActiveAndroid(true, dispatch)
    try {
      await intercom.present(space)
    } catch (error) {
      // The app lock waits for a chat in front; it must not wait for one that never opened.
      changeIntercomActiveAndroid(false, dispatch)
      throw error
    }
  })
}

/** Tells the app lock whether the chat is in front. */
export function changeIntercomActiveAndroid(active: boolean, dispatch: AppDispatch): void {
  dispatch(setIntercomActiveAndroid(active))
}

/** Lets the chat send push messages to this phone. */
export async function sendTokenToIntercom(): Promise<void> {
  await attempt('sending push token', sendCurrentPushTokenToIntercom)
}

async function loginAnonymousIntercomUser(languageOverride?: string): Promise<void> {
  const { stored, loggedIn } = await currentLogin()
  if (!loggedIn || stored?.userId !== null) {
    await leaveIntercom(loggedIn)
    await intercom.loginUnidentified()
    await storeLogin({ userId: null })
  }
  if (languageOverride) await intercom.updateUser({ languageOverride })
}

async function loginIdentifiedIntercomUser(user: IntercomUser): Promise<void> {
  const userId = String(user.userId)
  const { stored, loggedIn } = await currentLogin()
  const same = loggedIn && stored?.userId === userId
  if (!same) await leaveIntercom(loggedIn)
  await intercom.setUserHash(user.intercomSignatureAndroid ?? '')
  if (same) return
  await intercom.loginUser({ userId, ...(user.email && { email: user.email }) })
  await storeLogin({ userId })
}

async function currentLogin(): Promise<{ stored: StoredLogin | null; loggedIn: boolean }> {
  const [stored, loggedIn] = await Promise.all([
    getAsyncStorage<StoredLogin>(EAsyncStorageKey.intercomUser),
    intercom.isLoggedIn(),
  ])
  return { stored, loggedIn }
}

async function leaveIntercom(loggedIn: boolean): Promise<void> {
  await removeAsyncStorage(EAsyncStorageKey.intercomUser)
  if (loggedIn) await intercom.logout()
}

function storeLogin(login: StoredLogin): Promise<void> {
  return setAsyncStorage(EAsyncStorageKey.intercomUser, login)
}

async function sendCurrentPushTokenToIntercom(): Promise<void> {
  try {
    if (!config().firebase || !(await intercom.isLoggedIn())) return
    const permission = await messaging.hasPermission()
    if (permission !== 'authorized' && permission !== 'provisional') return
    const token = await messaging.getToken()
    if (token) await intercom.sendToken(token)
  } catch (error) {
    reportIntercomError('sending push token', error)
  }
}

function reportIntercomError(words: string, error: unknown): void {
  if (isDevEnv) return
  const { message, code, domain, localizedDescription } = Object(error) as { [key: string]: unknown }
  sentry.captureMessage(`Error ${words} in Intercom: ${String(message || error)}`, {
    level: 'error',
    extra: {
      code,
      domain,
      description: typeof localizedDescription === 'string' ? localizedDescription : undefined,
    },
  })
}
