import { presentSession } from '@/core/api/sessionLost'
import { endedSessions } from '@/core/storage/secureStorage'
import type { AppDispatch } from '@/store'

/** A request that the launch sends while the app is still getting ready. */
export function earlyAnswer<Answer>(request: (dispatch: AppDispatch) => Promise<Answer>) {
  let early: { ended: number; session: Promise<string | null>; answer: Promise<Answer> } | undefined

  const serves = async ({ ended, session }: NonNullable<typeof early>) =>
    ended === endedSessions() && (await session) === (await presentSession())

  return {
    send(dispatch: AppDispatch): Promise<Answer> {
      early = { ended: endedSessions(), session: presentSession(), answer: request(dispatch) }
      return early.answer
    },

    drop(): void {
      early = undefined
    },

    /** Nobody has asked for it since the app has started. */
    isUnused: () => early !== undefined,

    /** From the server. The early answer serves once, and only the user whom it was asked for. */
    async fetch(dispatch: AppDispatch): Promise<Answer> {
      const first = early
      early = undefined
      return first && (await serves(first)) ? first.answer : request(dispatch)
    },
  }
}
