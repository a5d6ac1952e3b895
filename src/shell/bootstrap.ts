import { setHiddenBalances, setTheme } from '@/core/applicationSlice'
import { isMobile, waitAtMost } from '@/core/platform'
import { getHiddenBalancesAsyncStorage, getThemeAsyncStorage } from '@/core/storage/asyncStorage'
import { hasAuthStorage } from '@/core/storage/secureStorage'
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
import { requestAccountEarly } from '@/session/earlyAccount'
import type { AppDispatch } from '@/store'
import { initFonts } from '@/ui/text/fonts'

const PATIENCE_MS = 5_000

/** The share of the features in the start. */
interface FirstScreen {
  /** Reads what they keep on the phone. */
  restorePreferences: () => Promise<void>
  /** Asks the server ahead of them. Nothing waits for it. */
  requestEarly: (dispatch: AppDispatch) => Promise<void>
}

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

async function restoreFeatures() {
  await attempt(setupRemoteConfig())
  applyRemoteConfig()
  void refreshFeatures()
}

async function restoreAppearance(dispatch: AppDispatch) {
  const [theme, hidden] = await Promise.all([getThemeAsyncStorage(), getHiddenBalancesAsyncStorage()])
  dispatch(setTheme(theme))
  // Before anything is drawn, so that hidden amounts never show, not even for one frame.
  dispatch(setHiddenBalances(hidden ?? false))
}

/** The server and the support chat are told the language. */
async function startInLanguage(dispatch: AppDispatch, requestEarly: FirstScreen['requestEarly']) {
  await attempt(i18nInitLocale())
  requestAccountEarly(dispatch)
  void requestEarly(dispatch)
  await attempt(prepareSupportChat())
}

/** All that has to stand before the first screen is drawn, side by side. Whatever fails, the app starts. */
export async function bootstrap(
  dispatch: AppDispatch,
  { restorePreferences, requestEarly }: FirstScreen,
): Promise<void> {
  await Promise.all([
    startInLanguage(dispatch, requestEarly),
    attempt(initFonts()),
    restoreFeatures().catch(console.warn),
    attempt(initAmplitude()),
    attempt(restoreAppearance(dispatch)),
    attempt(restorePreferences()),
  ])
}
