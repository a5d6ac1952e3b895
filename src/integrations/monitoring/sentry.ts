import { config } from '@/core/config'
import { deviceInfoForAppsFlyer, deviceInfoForSentry } from '@/core/platform'
import { crashlytics } from '@/integrations/sdk/crashlytics'
import { sentry, type User } from '@/integrations/sdk/sentry'

import { scrubBreadcrumb, scrubEvent, scrubTransaction } from './scrub'

export { sentry }
export const { navigationIntegration } = sentry

/** Starts error reporting, before anything else can fail. Never throws. */
export function sentryInit(): void {
  const { sentryDsn, prod } = config()
  if (!sentryDsn) return
  try {
    sentry.init({
      dsn: sentryDsn,
      environment: prod ? 'production' : 'staging',
      enableNative: false,
      debug: !prod,
      maxBreadcrumbs: 50,
      integrations: [navigationIntegration],
      beforeSend: scrubEvent,
      beforeSendTransaction: scrubTransaction,
      beforeBreadcrumb: scrubBreadcrumb,
    })
    configureSentryScope()
  } catch (error) {
    if (!prod) console.error("Can't setup sentry.", error instanceof Error ? error.message : error)
  }
}

function configureSentryScope(): void {
  const { deviceName, modelDevice, osVersion, appVersion } = deviceInfoForSentry()
  sentry.setContext('device', { name: deviceName, model: modelDevice })
  sentry.setContext('os', { name: deviceInfoForAppsFlyer().os_name, version: osVersion })
  sentry.setContext('app', { app_version: appVersion })
}

export function sentrySetUser(user: User): void {
  sentry.setUser(user)
}

export function sentryClearUser(): void {
  sentry.setUser(null)
}

/** Leaves the trail of screens that later reports carry. */
export function sentryAddBreadcrumb(routePath: string): void {
  sentry.addBreadcrumb({ category: 'screen', message: `current screen - ${routePath}`, level: 'info' })
}

/** The user whom crash reports name. Never fails. */
export async function setUserIdCrashlytics(id: string): Promise<void> {
  try {
    await crashlytics.setUserId(id)
  } catch {}
}

export function clearUserIdCrashlytics(): Promise<void> {
  return setUserIdCrashlytics('')
}
