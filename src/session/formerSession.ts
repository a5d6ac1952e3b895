import { isFulfilled, isPending, isRejected, type Middleware } from '@reduxjs/toolkit'

import { initialize } from './authActions'
import { clear } from './authSlice'

/**
 * Keeps what comes of a former session's actions out of the state: neither their data nor their failures are the
 * next user's. Signing in and out goes on across the end of a session.
 */
export const dropFormerSession: Middleware = () => {
  const running = new Set<string>()
  const former = new Set<string>()

  return (next) => (action) => {
    if (isPending(action) && (initialize.pending.match(action) || !action.type.startsWith('auth/'))) {
      running.add(action.meta.requestId)
    }
    if (clear.match(action)) {
      running.forEach((id) => former.add(id))
      running.clear()
    }
    if (isFulfilled(action) || isRejected(action)) {
      running.delete(action.meta.requestId)
      if (former.delete(action.meta.requestId)) return action
    }
    return next(action)
  }
}
