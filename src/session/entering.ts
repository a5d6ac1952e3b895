import { isRefusal } from '@/core/api/isRefusal'
import { presentSession } from '@/core/api/sessionLost'
import { setHiddenBalances } from '@/core/applicationSlice'
import type { ThunkTools } from '@/core/state'
import { removeDataAsyncStorage } from '@/core/storage/asyncStorage'
import { clearAuthStorage, endFormerSession } from '@/core/storage/secureStorage'

/**
 * Awaits a request that lets a user in. Without an answer it may have done so: then `hasEntered` tells, or nobody can
 * say. Nobody can after a password, for the session that it was sent with may still be the last user's; and nobody
 * asks for who has given it up.
 */
export async function entering<Answer>(
  { dispatch, signal }: ThunkTools,
  request: Promise<Answer>,
  hasEntered: () => Promise<boolean | undefined> = async () => undefined,
): Promise<Answer | void> {
  const answer = await request.catch(async (error: unknown) => {
    if (isRefusal(error) || !(await presentSession())) throw error
    const entered = signal.aborted ? undefined : await hasEntered()
    // Kept, the session of a sign-in that seems to have failed would open the account at the next start. It may have
    // taken the place of the last user's, whose data go with it.
    if (entered === undefined) {
      await clearAuthStorage()
      await removeDataAsyncStorage()
    }
    if (!entered) throw error
  })
  // What the phone keeps or still asks for may be another's, who was signed out by the server.
  endFormerSession()
  await removeDataAsyncStorage()
  dispatch(setHiddenBalances(false))
  return answer
}
