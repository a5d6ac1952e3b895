import { endedSessions, ENames, getSecureStorage } from '@/core/storage/secureStorage'
import type { AppDispatch } from '@/store'

import { type HomeTotalBalanceResult, StatisticsAPI } from './StatisticsAPI'

/** A launch that is held up for longer asks anew. */
const FRESH_MS = 10_000

/**
 * Its refusal ends no session until somebody asks for the answer. At launch that is for the account to say: it may
 * renew the session, and only then is it known whom the outside services have to forget.
 */
class EarlyStatisticsAPI extends StatisticsAPI {
  auth_redirect<Result>(call: Promise<Result>): Promise<Result> {
    return call
  }
}

/** What the launch has asked for, until somebody takes it. */
let early: { session: number; answer: Promise<HomeTotalBalanceResult> } | undefined

const drop = () => (early = undefined)

/**
 * Travels beside the request for the account, and counts only if that `confirms` the session: whoever signs in on the
 * start screen keeps the session's id, but not its total.
 */
export async function requestHomeTotalEarly(
  dispatch: AppDispatch,
  confirms: Promise<boolean>,
): Promise<void> {
  try {
    if (!(await getSecureStorage(ENames.sid))) return
    const api = await EarlyStatisticsAPI.open(dispatch)
    const answer = api.fetchHomeTotalBalance()
    early = { session: endedSessions(), answer }
    void confirms.then((stands) => stands || drop())
    await answer
    setTimeout(drop, FRESH_MS)
  } catch {
    drop()
  }
}

/** From the server. The early answer serves once, and only the user whom it was asked for. */
export async function homeTotal(dispatch: AppDispatch): Promise<HomeTotalBalanceResult> {
  const first = early
  drop()
  if (first?.session === endedSessions()) return first.answer
  return (await EarlyStatisticsAPI.open(dispatch)).fetchHomeTotalBalance()
}
