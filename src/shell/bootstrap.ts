import { setHiddenBalances, setTheme } from '@/core/applicationSlice'
import { isMobile, waitAtMost } from '@/core/platform'
import { getHiddenBalancesAsyncStorage, getThemeAsyncStorage } from '@/core/storage/asyncStorage'
import {
  clearAuthStorage,
  ENames,
  getSecureStorage,
  hasAuthStorage,
  removeSecureStorage,
} from '@/core/storage/secureStorage'
import { colorScheme } from '@/device/colorScheme'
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
import { waitForServices } from '@/session/userOfServices'
import type { AppDispatch } from '@/store'
import { initLanguageFonts } from '@/ui/text/fonts'

import { beginToRestore, type RestoreBalances } from './gate/restoreSession'

const PATIENCE_MS = 5_000

/** The share of the features in the start. */
interface FirstScreen {
  /** Reads what they keep on the phone. */
  restorePreferences: () => Promise<void>
  /** Asks the server ahead of them. Nothing waits for it. */
  requestEarly: (dispatch: AppDispatch, confirmed: Promise<boolean>) => Promise<void>
  restoreBalances: RestoreBalances
}

/** What fails or never answers is left behind: the app starts in its language, and hidden amounts stay hidden. */
async function attempt(step: Promise<void>): Promise<void> {
  try {
    await waitAtMost(PATIENCE_MS, step)
  } catch (error) {
    console.warn(error)
  }
}

/** A sign-in that the end of the last run has cut short is over: its user may have handed the phone on. */
async function endUnfinishedSignIn() {
  const [unanswered] = await Promise.all([
    getSecureStorage(ENames.signingIn),
    removeSecureStorage(ENames.sidTemp),
  ])
  // The server may have let the user in under an id that was there before.
  if (unanswered) await clearAuthStorage()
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
  // The phone's own dialogs forget it with each run.
  if (theme !== 'automatic') colorScheme.override(theme)
}

/** All that has to stand before the first screen is drawn, side by side. Whatever fails, the app starts. */
export async function bootstrap(dispatch: AppDispatch, firstScreen: FirstScreen): Promise<void> {
  // The server, the support chat and the typeface go by the language.
  const language = attempt(i18nInitLocale())
  const session = Promise.all([language, attempt(endUnfinishedSignIn())])
  const started = Promise.all([
    session.then(() => attempt(prepareSupportChat())),
    language.then(() => attempt(initLanguageFonts())),
    restoreFeatures().catch(console.warn),
    attempt(initAmplitude()),
    attempt(restoreAppearance(dispatch)),
    attempt(firstScreen.restorePreferences()),
  ])
  waitForServices(started)
  void session.then(() => {
    void firstScreen.requestEarly(dispatch, beginToRestore(firstScreen.restoreBalances))
  })
  await started
}
