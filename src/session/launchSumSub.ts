import { setSumSubActiveAndroid } from '@/core/applicationSlice'
import { uncovered } from '@/core/cover'
import { getError } from '@/core/errors'
import { delay } from '@/core/platform'
import { getState } from '@/core/state'
import { i18n } from '@/i18n/i18n'
import { sumsub } from '@/integrations/sdk/sumsub'
import type { AppDispatch } from '@/store'

import { initSumSub } from './accountActions'
import { initialize } from './authActions'

/** Time to read the good news before the service's screen closes. */
const APPROVAL_SHOWN = 2000

/** Completes once identity verification is on screen, not when the user is through with it. */
export async function launchSumSub(dispatch: AppDispatch): Promise<void> {
  const requestToken = () => dispatch(initSumSub()).unwrap()

  async function handleStatus(status: string) {
    if (status !== 'Approved') return
    void dispatch(initialize())
    await delay(APPROVAL_SHOWN)
    sumsub.dismiss()
  }

  try {
    const { access_token: accessToken, url: baseUrl } = await requestToken()
    // The service's screen would open over the lock.
    if (!(await uncovered())) return
    // Pressed twice: the first check is open by now, and the app lock knows of it until it closes.
    if (getState().applicationStore.sumSubActiveAndroid) return
    dispatch(setSumSubActiveAndroid(true))
    sumsub
      .launch({
        accessToken,
        renewToken: async () => (await requestToken()).access_token,
        baseUrl,
        locale: i18n.locale,
        onStatus: (status) => void handleStatus(status),
      })
      .catch(() => {})
      .finally(() => dispatch(setSumSubActiveAndroid(false)))
  } catch (error) {
    throw getError(error)
  }
}
