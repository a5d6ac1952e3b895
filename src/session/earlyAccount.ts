import { getError } from '@/core/errors'
import type { AppDispatch } from '@/store'

import { AccountAPI } from './AccountAPI'
import { earlyAnswer } from './earlyAnswer'

export const earlyAccount = earlyAnswer(async (dispatch) => (await AccountAPI.open(dispatch)).initialize())

export function requestAccountEarly(dispatch: AppDispatch): void {
  earlyAccount.send(dispatch).catch((error: unknown) => {
    // A failure without a code is that of maintenance, which says nothing about the time after it.
    if (!getError(error).get('code')) earlyAccount.drop()
  })
}
