import { useAppDispatch, useAppSelector } from '@/core/state'
import { PendingPage } from '@/ui/feedback/PendingPage'

import { fetchCards } from '../data/cardActions'
import { selectAreCardsLoading } from '../data/cardSelectors'

/** In place of a page that the list of cards has not yet given what it is about. */
export function AwaitingCards() {
  const dispatch = useAppDispatch()
  const loading = useAppSelector(selectAreCardsLoading)
  return <PendingPage state={loading ? 'loading' : 'failed'} retry={() => dispatch(fetchCards())} />
}
