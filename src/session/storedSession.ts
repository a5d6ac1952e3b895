import { getState } from '@/core/state'
import { ENames } from '@/core/storage/secureStorage'
import { secureStore } from '@/device/secureStore'
import type { AppDispatch } from '@/store'

import { initialize } from './authActions'
import { set } from './authSlice'
import { earlyAccount } from './earlyAccount'

let asking: Promise<boolean> | undefined

/**
 * Whether the phone holds a session, which is restored by asking. A link may begin another one only where there is
 * none: so a session counts until the server has refused it, also when the server or the store cannot be asked.
 */
export function holdsSession(dispatch: AppDispatch): Promise<boolean> {
  asking ??= ask(dispatch).finally(() => (asking = undefined))
  return asking
}

async function ask(dispatch: AppDispatch): Promise<boolean> {
  if (getState().authStore.loggedIn) return true
  if (!(await secureStore.get(ENames.sid).catch(() => true))) {
    earlyAccount.drop()
    // Nothing is left to wait for: an update that comes any later would restart the app under a form.
    dispatch(set({ isLoading: false }))
    return false
  }
  const result = await dispatch(initialize())
  return !(initialize.rejected.match(result) && result.payload?.is('not_authenticated'))
}
