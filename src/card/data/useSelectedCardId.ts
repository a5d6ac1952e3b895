import { useEffect } from 'react'

import { useMaintenanceEnd } from '@/core/api/useMaintenanceEnd'
import { useAppDispatch, useAppSelector } from '@/core/state'

import { fetchCards } from './cardActions'
import { selectSelectedCardId } from './cardSelectors'

/** The card that a screen acts on. A screen that was opened by a link has the cards loaded first. */
export function useSelectedCardId(): string | null {
  const dispatch = useAppDispatch()
  const cardId = useAppSelector(selectSelectedCardId)

  useEffect(() => {
    if (cardId === null) void dispatch(fetchCards())
  }, [dispatch, cardId])
  useMaintenanceEnd(() => cardId === null && dispatch(fetchCards()))

  return cardId
}
