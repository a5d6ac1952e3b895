import { APIError, getError } from '../errors'
import { waitAtMost } from '../platform'
import { isRefusal } from './isRefusal'
import { endedSessions } from '../storage/secureStorage'

const PATIENCE_MS = 10_000

interface Search {
  /** Reads what the request was to change. */
  isDone: () => Promise<boolean>
  /** What the server says to a request that it has carried out before. */
  refusalOfRepeat?: string
}

/**
 * For a request without an operation id. One that fails without a refusal may have been carried out all the same: if
 * that is found, only its answer was lost, and it has succeeded. It gives nothing then.
 */
export async function orFoundDone<Answer>(
  request: Promise<Answer>,
  { isDone, refusalOfRepeat }: Search,
): Promise<Answer | undefined> {
  const endedBefore = endedSessions()
  /** Whoever has signed out meanwhile is told nothing. */
  const hasEnded = () => endedSessions() !== endedBefore
  try {
    return await request
  } catch (error) {
    const isRepeat = refusalOfRepeat !== undefined && getError(error).is(refusalOfRepeat)
    if ((isRefusal(error) && !isRepeat) || hasEnded()) throw error
    let found = false
    const search = isDone().then((done) => (found = done))
    await waitAtMost(PATIENCE_MS, search).catch((failure: unknown) => {
      if (hasEnded()) throw failure
    })
    if (!found) throw hasEnded() ? new APIError() : error
    return undefined
  }
}
