import { router } from 'expo-router'
import { useEffect } from 'react'

import { setReferrer } from '@/core/applicationSlice'
import { config, isDevEnv, isProdEnv } from '@/core/config'
import { keepLink } from '@/core/links/keptLinks'
import { deviceInfoForAppsFlyer, isMobile, waitAtMost } from '@/core/platform'
import { dispatch, getState } from '@/core/state'
import { setTransactionIdAsyncStorage } from '@/core/storage/asyncStorage'
import { appState } from '@/device/appState'
import { deviceInfo } from '@/device/deviceInfo'
import { getAmplitudeIds } from '@/integrations/analytics/amplitude'
import { appsFlyer, type ConversionData, type DeepLinkResult } from '@/integrations/sdk/appsFlyer'
import type { MobileInfo } from '@/session/AccountAPI'

/** Android knows no tracking prompt: the status always counts as "authorized". */
const trackingAuthorized = 3

const START_PATIENCE = 2000

/** The service's id of this installation, once it has started. */
let installId = ''
let endStart = () => {}
const startEnded = new Promise<void>((resolve) => (endStart = resolve))
let customerId = ''
let stopConversion: (() => void) | undefined
const deepLinkListeners = new Set<(result: DeepLinkResult) => void>()

/** Starts the attribution service. Never fails: without it the app misses links from campaigns, nothing else. */
export async function initAppsFlyerSDK(): Promise<void> {
  if (!isConfigured()) return
  try {
    appsFlyer.onDeepLink((result) => void handleDeepLink(result))
    const started = appsFlyer.init({
      devKey: config().appsFlyerDevKey ?? '',
      appId: getAppsFlyerAppId(),
      debug: isDevEnv,
    })
    stopConversion = appsFlyer.onConversion(handleDeferredReferralDeepLink)
    appsFlyer.onReady(startAppsFlyerSession)
    await started
    installId = (await appsFlyer.getInstallId()) || ''
  } catch {}
  endStart()
}

/** Keeps the service up to date while the root component is mounted. */
export function useAppsFlyerInit(): void {
  useEffect(() => {
    const stopListening = appState.onChange((state) => {
      if (state === 'active') setAppsFlyerAmplitudeData()
    })
    return () => {
      stopListening()
      stopConversion?.()
    }
  }, [])
}

function isConfigured(): boolean {
  return isMobile && Boolean(config().appsFlyerDevKey)
}

function getAppsFlyerAppId(): string {
  const { identifier = '', postfix = '' } = config()
  return isProdEnv ? identifier + postfix : identifier
}

function startAppsFlyerSession(): void {
  setAppsFlyerAmplitudeData()
  tell(() => appsFlyer.setCustomerId(customerId))
  tell(() => appsFlyer.start())
}

/** Lets the two services match their users. */
function setAppsFlyerAmplitudeData(): void {
  const { deviceId, sessionId } = getAmplitudeIds() ?? {}
  const data = {
    ...(deviceId && { AmplitudeDeviceId: deviceId }),
    ...(sessionId !== undefined && { AmplitudeSessionId: String(sessionId) }),
  }
  if (Object.keys(data).length > 0) tell(() => appsFlyer.setCustomData(data))
}

/** Hands something to the service without waiting; a failure is not worth the user's notice. */
function tell(call: () => Promise<void>): void {
  if (isConfigured()) call().catch(() => {})
}

async function handleDeepLink(result: DeepLinkResult): Promise<void> {
  const { deep_link_value, tid } = result.deepLink ?? {}
  if (typeof deep_link_value === 'string') {
    await keepLink('link', deep_link_value.replaceAll('_', '/'))
  }
  if (typeof tid === 'string') await setTransactionIdAsyncStorage(tid)
  deepLinkListeners.forEach((listener) => listener(result))
}

/** Every link that the service resolves, after its route has been stored. */
export function subscribeToDeepLink(listener: (result: DeepLinkResult) => void): () => void {
  deepLinkListeners.add(listener)
  return () => void deepLinkListeners.delete(listener)
}

/** A first launch that came from a friend's link opens the sign-up with the friend's code. */
function handleDeferredReferralDeepLink({ is_first_launch, af_status, referrer }: ConversionData): void {
  if (is_first_launch !== true || af_status !== 'Non-organic') return
  if (typeof referrer !== 'string' || !referrer) return
  dispatch(setReferrer(referrer))
  // The service takes its time: the user may have signed in by then, or be filling in that very form.
  if (!getState().authStore.loggedIn) router.navigate({ pathname: '/sign-up', params: { referrer } })
}

export function appsFlyerSetUserId(id: string): void {
  customerId = id
  tell(() => appsFlyer.setCustomerId(id))
}

export function appsFlyerClearUserId(): void {
  appsFlyerSetUserId('')
}

/** Tells the service when the app is removed from the phone. */
export function appsFlyerUpdateDeviceToken(token: string): void {
  tell(() => appsFlyer.setPushToken(token))
}

export function logEventAppsFlyer(name: string, values: { [key: string]: unknown }): void {
  tell(() => appsFlyer.logEvent(name, { ...values }))
}

/** What the back end wants to know of this installation. Never fails. */
export async function getAFInfo(): Promise<MobileInfo> {
  // A quick launch opens the signed-in area before the service has started.
  if (isConfigured()) await waitAtMost(START_PATIENCE, startEnded)
  return {
    appsflyer_id: installId,
    app_id: getAppsFlyerAppId(),
    att_status: trackingAuthorized,
    ma_id: await getAdvertisingInfo(),
    ...deviceInfoForAppsFlyer(),
  }
}

async function getAdvertisingInfo(): Promise<string | null> {
  try {
    return await deviceInfo.advertisingId()
  } catch {
    return null
  }
}

/** The link that a user sends to friends; undefined where the deployment has no attribution links. */
export function generateAppsFlyerReferralLink({
  referralCode,
}: {
  referralCode: string
}): string | undefined {
  const { appsFlyerUrl, appsFlyerPrefix } = config()
  if (!appsFlyerUrl || !appsFlyerPrefix) return undefined
  const link = new URL(`${appsFlyerPrefix}/ref`, appsFlyerUrl)
  link.searchParams.append('referrer', referralCode)
  return link.href
}
