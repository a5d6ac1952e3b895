import { isFulfilled, isPending, isRejected, type Middleware } from '@reduxjs/toolkit'

import { initialize } from './authActions'
import { clear } from './authSlice'

/**
 * Keeps the late answers to a former session's requests out of the state, where the next user would see them.
 * Signing in and out goes on across the end of a session.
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
