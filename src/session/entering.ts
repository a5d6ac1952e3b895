import { isRefusal } from '@/core/api/isRefusal'
import { MaintenanceError } from '@/core/api/maintenance'
import { presentSession } from '@/core/api/sessionLost'
import { setHiddenBalances } from '@/core/applicationSlice'
import type { ThunkTools } from '@/core/state'
import { removeDataAsyncStorage } from '@/core/storage/asyncStorage'
import {
  clearAuthStorage,
  endedSessions,
  endFormerSession,
  ENames,
  removeSecureStorage,
  setSecureStorage,
} from '@/core/storage/secureStorage'
import { clearNotifications } from '@/integrations/push/push'

import { forgetUser } from './userOfServices'

/**
 * Awaits a request that lets a user in. The session on the phone is that of whoever got in last: an attempt that may
 * have succeeded without anybody knowing leaves none behind, or the next start would open the account.
 *
 * Without an answer `hasEntered` tells, or nobody can say. Nobody can after a password, for the session that it was
 * sent with may still be the last user's; and nobody asks for who has given it up.
 */
export async function entering<Answer>(
  { dispatch, getState, signal }: ThunkTools,
  send: () => Promise<Answer>,
  hasEntered: () => Promise<boolean | undefined> = async () => undefined,
): Promise<Answer | void> {
  // A launch that failed has left its user with the outside services.
  if (getState().authStore.userId) await forgetUser()
  const endedBefore = endedSessions()
  // For the next start, should the app end before the answer.
  await setSecureStorage(ENames.signingIn, 'true')
  const answer = await send()
    .catch(async (error: unknown) => {
      if (isRefusal(error) || error instanceof MaintenanceError || !(await presentSession())) throw error
      const entered = signal.aborted ? undefined : await hasEntered()
      // By now the session may be that of another sign-in, which has overtaken this one.
      if (entered === undefined && endedSessions() === endedBefore) {
        await clearAuthStorage()
        // It may have taken the place of the last user's, whose data go with it.
        await removeDataAsyncStorage()
      }
      if (!entered) throw error
    })
    .finally(() => removeSecureStorage(ENames.signingIn))
  // What the phone keeps, shows or still asks for may be another's, who was signed out by the server.
  endFormerSession()
  clearNotifications()
  await removeDataAsyncStorage()
  dispatch(setHiddenBalances(false))
  return answer
}
