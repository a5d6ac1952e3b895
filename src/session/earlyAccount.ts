import { getError } from '@/core/errors'
import type { AppDispatch } from '@/store'

import { AccountAPI } from './AccountAPI'
import { earlyAnswer } from './earlyAnswer'

export const earlyAccount = earlyAnswer(async (dispatch) => (await AccountAPI.open(dispatch)).initialize())

/** Gives whether the server has answered with an account. */
export async function requestAccountEarly(dispatch: AppDispatch): Promise<boolean> {
  try {
    await earlyAccount.send(dispatch)
    return true
  } catch (error) {
    // A failure without a code is that of maintenance, which says nothing about the time after it.
    if (!getError(error).get('code')) earlyAccount.drop()
    return false
  }
}
