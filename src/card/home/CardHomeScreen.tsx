import { useEffect, useEffectEvent } from 'react'

import { useIsInFront } from '@/core/hooks/useIsInFront'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { ScreenHeader } from '@/shell/stack/ScreenHeader'

import { ApplicationBody } from './ApplicationBody'
import { CardsBody } from './CardsBody'
import { fetchCardDetails, fetchCards, fetchCardTransactions } from '../data/cardActions'
import {
  selectAreCardsLoading,
  selectCardApplication,
  selectIsCardApplicationManualReview,
  selectSelectedCardId,
  selectVisibleCards,
} from '../data/cardSelectors'
import { LATEST_TRANSACTIONS } from '../data/cardTerms'

export function CardHomeScreen() {
  const cards = useAppSelector(selectVisibleCards)
  const application = useAppSelector(selectCardApplication)
  const loading = useAppSelector(selectAreCardsLoading)
  const manualReview = useAppSelector(selectIsCardApplicationManualReview)
  useRefreshInFront()

  return (
    <>
      <ScreenHeader title={manualReview ? 'card.application.manual-review.header' : 'tabs.card'} />
      {cards.length > 0 || (loading && !application) ? (
        <CardsBody />
      ) : (
        <ApplicationBody application={application} manualReview={manualReview} />
      )}
    </>
  )
}

/** On every return, and with every other card or selection. A failure leaves on screen what is known. */
function useRefreshInFront() {
  const dispatch = useAppDispatch()
  const focused = useIsInFront()
  const cards = useAppSelector(selectVisibleCards)
  const selectedId = useAppSelector(selectSelectedCardId)
  const cardIds = cards.map(({ id }) => id).join(',')

  const refresh = useEffectEvent(() => {
    void dispatch(fetchCards())
    for (const { id } of cards) void dispatch(fetchCardDetails({ card_id: id }))
    if (selectedId) void dispatch(fetchCardTransactions({ card_id: selectedId, limit: LATEST_TRANSACTIONS }))
  })
  useEffect(() => {
    if (focused) refresh()
  }, [focused, selectedId, cardIds])
}
