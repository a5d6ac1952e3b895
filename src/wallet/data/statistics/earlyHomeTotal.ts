import { ENames, getSecureStorage } from '@/core/storage/secureStorage'
import { earlyAnswer } from '@/session/earlyAnswer'
import type { AppDispatch } from '@/store'

import { StatisticsAPI } from './StatisticsAPI'

/** A launch that is held up for longer asks anew. */
export const HOME_TOTAL_FRESH_MS = 10_000

export const earlyHomeTotal = earlyAnswer(async (dispatch) =>
  (await StatisticsAPI.open(dispatch)).fetchHomeTotalBalance(),
)

/** Travels beside the request for the account, and is shown only once that has confirmed the session. */
export async function requestHomeTotalEarly(dispatch: AppDispatch): Promise<void> {
  try {
    if (!(await getSecureStorage(ENames.sid))) return
    await earlyHomeTotal.send(dispatch)
    setTimeout(earlyHomeTotal.drop, HOME_TOTAL_FRESH_MS)
  } catch {
    earlyHomeTotal.drop()
  }
}
