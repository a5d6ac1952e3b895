import { presentSession } from '@/core/api/sessionLost'
import type { AppDispatch } from '@/store'

/** A request that the launch sends while the app is still getting ready. */
export function earlyAnswer<Answer>(request: (dispatch: AppDispatch) => Promise<Answer>) {
  let early: { session: Promise<string | null>; answer: Promise<Answer> } | undefined

  return {
    send(dispatch: AppDispatch): Promise<Answer> {
      early = { session: presentSession(), answer: request(dispatch) }
      return early.answer
    },

    drop(): void {
      early = undefined
    },

    /** Nobody has asked for it since the app has started. */
    isUnused: () => early !== undefined,

    /** From the server. The early answer serves once, and only the session that it was asked for. */
    async fetch(dispatch: AppDispatch): Promise<Answer> {
      const first = early
      early = undefined
      return first && (await first.session) === (await presentSession()) ? first.answer : request(dispatch)
    },
  }
}
