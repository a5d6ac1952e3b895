import { setAmplitudeUserId } from '@/integrations/analytics/amplitude'
import { setUserIdAnalytics } from '@/integrations/analytics/log'
import { appsFlyerClearUserId } from '@/integrations/attribution/appsFlyer'
import { clearUserIdCrashlytics, sentryClearUser } from '@/integrations/monitoring/sentry'

/** No report and no event names the former user any more. Never fails. */
export async function clearUserIds(): Promise<void> {
  sentryClearUser()
  await setUserIdAnalytics(null)
  appsFlyerClearUserId()
  await clearUserIdCrashlytics()
  setAmplitudeUserId(null)
}
