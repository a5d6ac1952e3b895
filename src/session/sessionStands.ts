import { getError } from '@/core/errors'
import type { AppDispatch } from '@/store'

import { AccountAPI } from './AccountAPI'

/** Whether the server takes the session on this phone for a signed-in user's; undefined if nobody can say. */
export async function sessionStands(
  dispatch: AppDispatch,
  signal?: AbortSignal,
): Promise<boolean | undefined> {
  try {
    await (await AccountAPI.open(dispatch)).initialize(signal)
    return true
  } catch (error) {
    return getError(error).is('not_authenticated') ? false : undefined
  }
}
