import { ENames, getSecureStorage } from '@/core/storage/secureStorage'
import { earlyAnswer } from '@/session/earlyAnswer'
import type { AppDispatch } from '@/store'

import { StatisticsAPI } from './StatisticsAPI'

/** A launch that is held up for longer asks anew. */
export const HOME_TOTAL_FRESH_MS = 10_000

/**
 * Its refusal ends no session until somebody asks for the answer. At launch that is for the account to say: it may
 * renew the session, and only then is it known whom the outside services have to forget.
 */
class EarlyStatisticsAPI extends StatisticsAPI {
  auth_redirect<Result>(call: Promise<Result>): Promise<Result> {
    return call
  }
}

export const earlyHomeTotal = earlyAnswer(async (dispatch) =>
  (await EarlyStatisticsAPI.open(dispatch)).fetchHomeTotalBalance(),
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
