import { waitAtMost } from '@/core/platform'
import { setAmplitudeUserId } from '@/integrations/analytics/amplitude'
import { setUserIdAnalytics } from '@/integrations/analytics/log'
import { appsFlyerSetUserId } from '@/integrations/attribution/appsFlyer'
import { clearUserIds } from '@/integrations/clearUserIds'
import { sentrySetUser, setUserIdCrashlytics } from '@/integrations/monitoring/sentry'
import { intercomLogout } from '@/integrations/support-chat/intercom'

import type { AccountRecord } from './accountRecord'
import { signOutSocialProviders } from './signOutSocialProviders'

/** A service that does not answer keeps nobody in or out. */
const PATIENCE_MS = 5_000

let started: Promise<unknown> = Promise.resolve()

/** At launch the account may be quicker than the services that are told of it. */
export function waitForServices(start: Promise<unknown>): void {
  started = start
}

export const servicesStarted = () => started

/** Tells the outside services who is signed in, for as long as the user `stays`. None of these calls ever fails. */
export async function introduceUser(
  { id, name, email, ip }: AccountRecord,
  stays: () => boolean,
): Promise<void> {
  if (stays()) await waitAtMost(PATIENCE_MS, setUserIdAnalytics(id))
  if (stays()) await waitAtMost(PATIENCE_MS, setUserIdCrashlytics(id))
  if (!stays()) return
  appsFlyerSetUserId(id)
  setAmplitudeUserId(id)
  sentrySetUser({ id, username: name ?? undefined, email: email ?? undefined, ip_address: ip })
}

/** Tells the outside services that nobody is signed in any more. Never fails. */
export async function forgetUser(): Promise<void> {
  await waitAtMost(PATIENCE_MS, intercomLogout())
  await waitAtMost(PATIENCE_MS, clearUserIds())
  await waitAtMost(PATIENCE_MS, signOutSocialProviders())
}
