import { useAppDispatch, useAppSelector } from '@/core/state'
import { Loading } from '@/ui/controls/Loading'
import { FailureNotice } from '@/ui/feedback/FailureNotice'

import { fetchCards } from '../data/cardActions'
import { selectAreCardsLoading } from '../data/cardSelectors'

/** In place of a page that the list of cards has not yet given what it is about. */
export function AwaitingCards({ loaderSize }: { loaderSize?: number }) {
  const dispatch = useAppDispatch()
  const loading = useAppSelector(selectAreCardsLoading)
  return loading ? (
    <Loading loaderSize={loaderSize} />
  ) : (
    <FailureNotice onRetry={() => dispatch(fetchCards())} />
  )
}
