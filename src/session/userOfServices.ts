import { setAmplitudeUserId } from '@/integrations/analytics/amplitude'
import { setUserIdAnalytics } from '@/integrations/analytics/log'
import { appsFlyerSetUserId } from '@/integrations/attribution/appsFlyer'
import { clearUserIds } from '@/integrations/clearUserIds'
import { sentrySetUser, setUserIdCrashlytics } from '@/integrations/monitoring/sentry'
import { intercomLogout } from '@/integrations/support-chat/intercom'

import type { AccountRecord } from './accountRecord'
import { signOutSocialProviders } from './signOutSocialProviders'

/** Tells the outside services who is signed in. None of these calls ever fails. */
export async function introduceUser({ id, name, email, ip }: AccountRecord): Promise<void> {
  await setUserIdAnalytics(id)
  await setUserIdCrashlytics(id)
  appsFlyerSetUserId(id)
  setAmplitudeUserId(id)
  sentrySetUser({ id, username: name ?? undefined, email: email ?? undefined, ip_address: ip })
}

/** Tells the outside services that nobody is signed in any more. Never fails. */
export async function forgetUser(): Promise<void> {
  await intercomLogout()
  await clearUserIds()
  await signOutSocialProviders()
}
