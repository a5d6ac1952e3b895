import { router, type Href } from 'expo-router'

import { config } from '@/core/config'
import { getError, UnknownError } from '@/core/errors'
import { isTabPath } from '@/core/links/appPath'
import { keepLink, linkOpens, linksMayOpen, takeLink } from '@/core/links/keptLinks'
import { isMobile, UserAgent } from '@/core/platform'
import { getState, untilState } from '@/core/state'
import { getDataAsyncStorage, setDataAsyncStorage } from '@/core/storage/asyncStorage'
import { endedSessions, hasAuthStorage } from '@/core/storage/secureStorage'
import { notifications } from '@/device/notifications'
import { pushAllowAnalytics, pushDisallowAnalytics } from '@/integrations/analytics/taps'
import { appsFlyerUpdateDeviceToken } from '@/integrations/attribution/appsFlyer'
import { sentry } from '@/integrations/monitoring/sentry'
import { messaging, type PushMessage } from '@/integrations/sdk/messaging'
import { sendTokenToIntercom } from '@/integrations/support-chat/intercom'
import type { PushTokenRegistration } from '@/session/AccountAPI'

import { getPushNotificationLink, type PushNotificationData } from './pushLink'

/** What the registration leaves to higher rooms. */
export interface PushHost {
  /** Tells the back end where to send messages; rejects with an error object. */
  upload(registration: PushTokenRegistration): Promise<unknown>
  alert(title: string, message: string): void
}

const channelId = 'default-channel-id'
const registrationDelay = 3000

const permissionOptions = {
  alert: true,
  announcement: false,
  badge: true,
  criticalAlert: false,
  carPlay: true,
  provisional: false,
  sound: true,
}

/** No connection, a session that has just ended, or nothing new: none of them is a fault. */
const silentUploadCodes = ['push_token_already_exists', 'network_error', 'not_authenticated']
const silentTokenTexts = ['SERVICE_NOT_AVAILABLE', 'TIMEOUT', 'NETWORK_ERROR']

let registeredUser: string | null = null
let registeredSession: number | undefined

function isConfigured(): boolean {
  return isMobile && Boolean(config().firebase)
}

/** For the entry file: a message that wakes the closed app finds no screen loaded. */
export function handleBackgroundMessages(): void {
  if (!isConfigured()) return
  try {
    messaging.setBackgroundMessageHandler(localNotification)
  } catch (error) {
    sentry.captureException(error)
  }
}

/** Shows arriving messages and follows taps on them, for the life of the process. */
export function handlerPushNotification(): (() => void) | undefined {
  if (!isConfigured()) return undefined
  notifications.createChannel({ id: channelId, name: 'Default channel' }).catch(() => {})
  notifications.onTap((data) => void handlingDataFromPushNotification(data))
  try {
    return messaging.onMessage((message) => void localNotification(message))
  } catch (error) {
    // The signed-in area has to open all the same.
    sentry.captureException(error)
    return undefined
  }
}

/** Shows a push message on the phone. One without a text is meant for the app's services, not for the user. */
export async function localNotification({ messageId, notification, data }: PushMessage): Promise<void> {
  const { title = '', body = '' } = notification ?? {}
  if (!isMobile || !(title || body)) return
  try {
    await notifications.show({ id: messageId ?? '', channelId, title, body, data: data ?? {} })
  } catch {}
}

/**
 * Registers the phone for push messages, a moment after the signed-in area has opened. Call it after every pass
 * of the gate: it registers once in each session, for with its end the server forgets the phone.
 */
export function schedulePushRegistration(host: PushHost): void {
  const { userId } = getState().authStore
  const session = endedSessions()
  if (!userId || session === registeredSession || !isConfigured()) return
  registeredSession = session
  setTimeout(() => {
    // Signed out meanwhile: nobody to register.
    if (endedSessions() !== session) return
    registeredUser = userId
    void register(host)
  }, registrationDelay)
}

async function register(host: PushHost): Promise<void> {
  try {
    await requestUserPermissionFirebase(host)
    const { devicePushToken } = (await getDataAsyncStorage()) ?? {}
    if (devicePushToken) appsFlyerUpdateDeviceToken(devicePushToken)
  } catch {}
}

let mayLeaveForQuestion = false

/** For when the app goes to the background: whether the phone's question may have sent it there, which it does once. */
export function leavesForQuestion(): boolean {
  const leaves = mayLeaveForQuestion
  mayLeaveForQuestion = false
  return leaves
}

async function requestUserPermissionFirebase(host: PushHost): Promise<void> {
  mayLeaveForQuestion = true
  const permission = await messaging.requestPermission(permissionOptions).finally(leavesForQuestion)
  if (permission !== 'authorized' && permission !== 'provisional') {
    pushDisallowAnalytics()
    return
  }
  try {
    const token = await messaging.getToken()
    pushAllowAnalytics()
    await setDataAsyncStorage({ devicePushToken: token })
    await sendToken(host, { token, type: 'android', device: UserAgent })
    await sendTokenToIntercom()
  } catch (error) {
    reportTokenFailure(host, error instanceof Error ? error.message : String(error))
  }
}

function reportTokenFailure(host: PushHost, text: string): void {
  if (silentTokenTexts.some((silent) => text.includes(silent))) return
  if (config().prod) sentry.captureMessage(`Push notification error: ${text}`, 'error')
  else host.alert('Push notification error', text)
}

async function sendToken(host: PushHost, registration: PushTokenRegistration): Promise<void> {
  try {
    await host.upload(registration)
  } catch (error) {
    const failure = getError(error)
    const code = failure.get('code')
    if (!code || failure instanceof UnknownError || silentUploadCodes.includes(code)) return
    sentry.captureMessage(`Push notification error: ${failure.message}`, 'error')
  }
}

/**
 * Whom the messages on this phone are for, also where the tap has started the app or comes after a sign-out. Once the
 * phone has forgotten its last user nobody can say.
 */
async function addressee(): Promise<string | undefined> {
  const known = getState().authStore.userId ?? registeredUser ?? (await getDataAsyncStorage())?.account?.id
  if (known || !(await hasAuthStorage())) return known
  // The account of the stored session is still on its way.
  await untilState(({ authStore }) => !authStore.isLoading)
  return getState().authStore.userId ?? undefined
}

/** Opens what a tapped notification leads to, or keeps it for its addressee until nothing covers the signed-in area. */
async function handlingDataFromPushNotification(data: PushNotificationData): Promise<void> {
  const route = getPushNotificationLink(data)
  if (route === undefined) return
  if (linksMayOpen()) return openLink(route)
  await keepLink('push', route, { account: await addressee() })
}

/** Follows the tap that has waited, if any. Never fails. */
export async function redirectFromPushNotification(): Promise<void> {
  const route = await takeLink('push')
  if (route !== undefined) openLink(route)
}

function openLink(route: string): void {
  linkOpens()
  try {
    // `dismissAll` empties only a feature's own stack, over which the tabs would open a second time. So they would
    // over the screen of a link that has only just been opened, of which `canDismiss` does not know yet.
    if (isTabPath(route)) return router.dismissTo(route as Href)
    // Over the tabs, so that the way back leads there.
    if (router.canDismiss()) router.dismissAll()
    // The path comes from outside; the router shows its not-found screen for one that it does not know.
    router.navigate(route as Href)
  } catch {}
}

/** Takes the notifications in view away. */
export function clearNotifications(): void {
  if (isMobile) notifications.clear().catch(() => {})
}

/** The number on the app's icon. */
export function setApplicationIconBadgeNumber(count: number): void {
  if (isMobile) notifications.setBadge(count).catch(() => {})
}
