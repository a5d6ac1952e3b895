import { setLaunchGateOpen, setScreenCovered } from '@/core/applicationSlice'
import { delay } from '@/core/platform'
import { dispatch, getState } from '@/core/state'
import { hasStoredSession } from '@/core/storage/secureStorage'
import { appState, type Activity } from '@/device/appState'
import { biometrics } from '@/device/biometrics'
import { leavesForQuestion, setApplicationIconBadgeNumber } from '@/integrations/push/push'
import { refreshFeatures } from '@/integrations/remote-config/remoteConfig'
import {
  changeIntercomActiveAndroid,
  IntercomVisibilitySource,
  intercomSetInAppMessageVisibility,
} from '@/integrations/support-chat/intercom'
import { comesFromPrompt, hasActiveBiometric, isLockActive, leavesForPrompt } from '@/session/biometrics'
import { idleTimeoutMs, msSinceLastActivity, registerUserActivity } from '@/session/userActivity'

import { lockStateReducer, type LockEvent, type LockState } from './lockState'

/** Until a phone that has failed to answer is asked again. */
const RETRY_AFTER = 1000
/** How long an absence may be the phone's question about a permission. */
const QUESTION_TIME = 30_000

/** Asks until there is an answer, as long as anybody wants to know. */
async function answerOf(
  question: () => Promise<boolean>,
  wanted: () => boolean,
): Promise<boolean | undefined> {
  while (wanted()) {
    const answer = await question().catch(() => undefined)
    if (answer !== undefined) return wanted() ? answer : undefined
    await delay(RETRY_AFTER)
  }
  return undefined
}

/**
 * Decides what hides the signed-in app. Leaving the app covers it at once; whether the return opens or locks it
 * is for the phone to say. Until it does nothing changes, and whatever happens meanwhile has the last word.
 */
export function createAppLock(draw: (state: LockState) => void) {
  let state: LockState = 'unlocked'
  let events = 0
  /** "inactive": perhaps for the phone's own prompt. "question": perhaps for one about a permission. */
  let left: 'background' | 'inactive' | 'question' | undefined
  let sessionSeen = false
  let reloadsOnUnlock = false

  const isSignedIn = () => getState().authStore.loggedIn

  function apply(event: LockEvent): LockState {
    events += 1
    const next = lockStateReducer(state, event)
    if (next === state) return next
    state = next
    draw(next)
    dispatch(setScreenCovered(next !== 'unlocked'))
    intercomSetInAppMessageVisibility(IntercomVisibilitySource.LockScreen, next === 'unlocked').catch(
      () => {},
    )
    return next
  }

  function appStateChanged(
    previousAppState: 'active' | 'background' | 'inactive',
    nextAppState: Activity,
    biometricEnabled = false,
  ) {
    return apply({ type: 'appStateChanged', previousAppState, nextAppState, biometricEnabled })
  }

  function leave() {
    left = leavesForPrompt() ? 'inactive' : 'background'
    if (getState().applicationStore.intercomActiveAndroid) changeIntercomActiveAndroid(false, dispatch)
    appStateChanged('active', 'background')
  }

  async function comeBack() {
    const mayComeFromPrompt = left === 'inactive'
    const wasAway = left !== undefined && left !== 'question' && !getState().applicationStore.launchGateOpen
    left = undefined
    events += 1
    const asked = events
    if (!wasAway || (mayComeFromPrompt && (await comesFromPrompt()))) {
      if (asked === events) appStateChanged('inactive', 'active')
      return
    }
    reloadsOnUnlock = false
    const biometricEnabled = await answerOf(isLockActive, () => asked === events)
    if (biometricEnabled === undefined) return
    reloadsOnUnlock = appStateChanged('background', 'active', biometricEnabled) === 'locked'
    if (!reloadsOnUnlock) void refreshFeatures()
  }

  function isIdle(): boolean {
    const { qrCodeActiveAndroid, intercomActiveAndroid, sumSubActiveAndroid, launchGateOpen } =
      getState().applicationStore
    return (
      isSignedIn() &&
      state !== 'locked' &&
      appState.current() === 'active' &&
      !(qrCodeActiveAndroid || intercomActiveAndroid || sumSubActiveAndroid || launchGateOpen) &&
      msSinceLastActivity() >= idleTimeoutMs
    )
  }

  return {
    /**
     * The app has left the screen, or is back. Nothing is hidden from nobody. Perhaps the phone only asks whether the
     * app may notify or use the camera: a short absence for that is no leaving.
     */
    activityChanged(activity: Activity): void {
      if (!isSignedIn() && state === 'unlocked') return
      if (activity === 'active') {
        if (left === 'question' && msSinceLastActivity() >= QUESTION_TIME) leave()
        void comeBack()
        return
      }
      const mayBeAsked = leavesForQuestion() || getState().applicationStore.qrCodeActiveAndroid
      if (!mayBeAsked || state !== 'unlocked') return leave()
      left = 'question'
      registerUserActivity()
    },

    /** A user has signed in or out, or the app has just started. */
    async sessionChanged(): Promise<void> {
      if (!isSignedIn()) {
        const stored = await answerOf(hasStoredSession, () => !isSignedIn())
        if (stored !== false) return
        sessionSeen = false
        setApplicationIconBadgeNumber(1)
        apply({ type: 'loggedOut' })
        return
      }
      setApplicationIconBadgeNumber(0)
      // A session that comes back without a sign-in may have found somebody else at the phone.
      const isBack = sessionSeen && state === 'unlocked'
      sessionSeen = true
      if (!isBack) return
      const active = await answerOf(isLockActive, () => isSignedIn() && state === 'unlocked')
      if (active) apply({ type: 'sessionRestored' })
    },

    async lockWhenIdle(): Promise<void> {
      if (isIdle() && (await hasActiveBiometric()) && isIdle()) apply({ type: 'idleTimeoutExpired' })
    },

    /** The system has closed the window. What waits for its cover waits on, for the gate of the next one. */
    end(): void {
      // A prompt in it would never answer, and hold up every later one.
      biometrics.cancel().catch(() => {})
      if (state === 'unlocked') return
      dispatch(setLaunchGateOpen(true))
      apply({ type: 'loggedOut' })
    },

    /** A screen that opens behind the lock loads what it shows by itself. */
    routeChanged(): void {
      reloadsOnUnlock = false
    },

    /** The user has passed the prompt. Gives whether the account is to be loaded again. */
    unlock(): boolean {
      registerUserActivity()
      apply({ type: 'authenticationSucceeded' })
      return reloadsOnUnlock
    },
  }
}

export type AppLock = ReturnType<typeof createAppLock>
