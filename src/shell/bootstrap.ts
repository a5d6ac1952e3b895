import { setHiddenBalances, setTheme } from '@/core/applicationSlice'
import { getHiddenBalancesAsyncStorage, getThemeAsyncStorage } from '@/core/asyncStorage'
import { isMobile, waitAtMost } from '@/core/platform'
import { hasAuthStorage } from '@/core/secureStorage'
import { dispatch } from '@/core/state'
import { i18n, i18nInitLocale } from '@/i18n/i18n'
import { initAmplitude } from '@/integrations/analytics/amplitude'
import {
  applyRemoteConfig,
  setupRemoteConfig,
  refreshFeatures,
} from '@/integrations/remote-config/remoteConfig'
import {
  configureIntercom,
  IntercomVisibilitySource,
  intercomSetInAppMessageVisibility,
} from '@/integrations/support-chat/intercom'
import { initFonts } from '@/ui/text/fonts'

const PATIENCE_MS = 5_000

/** What fails or never answers is left behind: the app starts in its language, and hidden amounts stay hidden. */
async function attempt(step: Promise<void>): Promise<void> {
  try {
    await waitAtMost(PATIENCE_MS, step)
  } catch (error) {
    console.warn(error)
  }
}

async function prepareSupportChat() {
  if (!isMobile) return
  // A stored session opens behind the lock: no message may show before it.
  if (await hasAuthStorage())
    await intercomSetInAppMessageVisibility(IntercomVisibilitySource.BiometricGate, false)
  else await configureIntercom(undefined, i18n.locale)
}

/**
 * All that has to stand before the first screen is drawn. Whatever fails, the app starts.
 * `restorePreferences`: what the features keep on the phone for their first screens.
 */
export async function bootstrap(
  restorePreferences: () => Promise<void>,
  onReady?: () => void,
): Promise<void> {
  try {
    await attempt(initFonts())
    await attempt(setupRemoteConfig())
    await attempt(initAmplitude())
    await i18nInitLocale()
    applyRemoteConfig()
    void refreshFeatures()
    dispatch(setTheme(await getThemeAsyncStorage()))
    // Before anything is drawn, so that hidden amounts never show, not even for one frame.
    dispatch(setHiddenBalances((await getHiddenBalancesAsyncStorage()) ?? false))
    await restorePreferences()
    await attempt(prepareSupportChat())
  } catch (error) {
    console.warn(error)
  }
  onReady?.()
}
