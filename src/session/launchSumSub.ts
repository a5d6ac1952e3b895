import { setSumSubActiveAndroid } from '@/core/applicationSlice'
import { uncovered } from '@/core/cover'
import { getError } from '@/core/errors'
import { getState } from '@/core/state'
import { appState } from '@/device/appState'
import { i18n } from '@/i18n/i18n'
import { sumsub } from '@/integrations/sdk/sumsub'
import type { AppDispatch } from '@/store'

import { initSumSub } from './accountActions'
import { initialize } from './authActions'

/** The check says when it cannot start, but not that it has started: its screen is then in front of the app. */
async function untilStarted(check: Promise<void>): Promise<void> {
  let stopListening = () => {}
  const covered = new Promise<void>((resolve) => {
    stopListening = appState.onChange(() => resolve())
    if (appState.current() !== 'active') resolve()
  })
  await Promise.race([check, covered]).finally(stopListening)
}

/**
 * Completes once identity verification is on screen, not when the user is through with it. `onBreak`: it has failed
 * there, for want of what it had still to load.
 */
export async function launchSumSub(
  dispatch: AppDispatch,
  onBreak: (error: unknown) => void = () => {},
): Promise<void> {
  const requestToken = () => dispatch(initSumSub()).unwrap()

  try {
    const { access_token: accessToken, url: baseUrl } = await requestToken()
    // The service's screen would open over the lock.
    if (!(await uncovered())) return
    // Pressed twice: the first check is open by now, and the app lock knows of it until it closes.
    if (getState().applicationStore.sumSubActiveAndroid) return
    dispatch(setSumSubActiveAndroid(true))
    const check = sumsub
      .launch({
        accessToken,
        renewToken: async () => (await requestToken()).access_token,
        baseUrl,
        locale: i18n.locale,
        onStatus(status) {
          if (status === 'Approved') void dispatch(initialize())
        },
      })
      .finally(() => dispatch(setSumSubActiveAndroid(false)))
    await untilStarted(check)
    check.catch((error: unknown) => onBreak(getError(error)))
  } catch (error) {
    throw getError(error)
  }
}
