import { isMobile } from '@/core/platform'
import { splash } from '@/device/splash'
import { sentry } from '@/integrations/monitoring/sentry'

/** Leaves the start picture up until a screen asks for it to go. */
export function preventAutoHideAsyncSplashScreen() {
  if (isMobile) void splash.keep().catch(() => {})
}

/** May be called any number of times; nobody waits for it. */
export function hideAsyncSplashScreen() {
  if (!isMobile) return
  splash.hide().catch((error: unknown) => sentry.captureException(error))
}
