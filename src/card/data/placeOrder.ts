import { isRefusal } from '@/core/api/isRefusal'
import { NetworkError } from '@/core/errors'
import { endedSessions } from '@/core/storage/secureStorage'
import type { RootState } from '@/store'

import type { CardAPI } from './CardAPI'
import { selectAreCardsKnown } from './cardSelectors'

type Cards = Awaited<ReturnType<CardAPI['getCards']>>

/**
 * Sends an order. If that seems to fail, it may have been taken and paid for all the same: then its result stands among
 * the cards. While these can't be read, nobody knows, and the failure is that of the connection.
 */
export async function placeOrder<Result>(
  api: CardAPI,
  before: RootState,
  send: () => Promise<Result>,
  resultIn: (now: Cards, before: RootState) => Result | undefined,
): Promise<Result> {
  const endedBefore = endedSessions()
  /** Whoever has signed out meanwhile is told nothing. */
  const unlessEnded = (failure: unknown) => {
    if (endedSessions() !== endedBefore) throw failure
    return null
  }
  try {
    return await send()
  } catch (error) {
    unlessEnded(error)
    const now = selectAreCardsKnown(before) && (await api.getCards().catch(unlessEnded))
    const result = now && resultIn(now, before)
    if (result) return result
    throw now || isRefusal(error) ? error : new NetworkError()
  }
}

/** An order adds one card. */
export function orderedCard({ cards }: Cards, { cardStore: before }: RootState) {
  const card = cards.find(({ id }) => !before.cards.some((known) => known.id === id))
  return card && { card }
}

/** An application that is taken needs no other. */
export function takenApplication({ application }: Cards) {
  return application && application.status !== 'NEEDS_APPLICATION' ? { application } : undefined
}
