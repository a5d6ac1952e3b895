import { createSelector } from '@reduxjs/toolkit'

import type { RootState } from '@/store'

import type { ApplicationAnswers } from './CardAPI'
import type { CardDetailsOut, CardOut } from './cardRecords'
import { MAX_VIRTUAL_CARDS } from './cardTerms'

export const selectSelectedCardId = (state: RootState) => state.cardStore.selectedCardId

export const selectCardApplication = (state: RootState) => state.cardStore.application

export const selectCardApplicationDraft = (state: RootState) => state.cardStore.applicationDraft

/** Also before the first request has started: no screen begins with "no card" for one frame. */
export const selectAreCardsLoading = ({ cardStore }: RootState) =>
  cardStore.loadingState.cards || cardStore.lastRequest.cards === undefined

export const selectVisibleCards = createSelector([(state: RootState) => state.cardStore.cards], (cards) =>
  cards.filter(({ status }) => status !== 'DELETED'),
)

export const selectAreCardsKnown = (state: RootState) =>
  !selectAreCardsLoading(state) && !state.cardStore.errors.cards

export const selectHasNoCard = (state: RootState) =>
  selectAreCardsKnown(state) && selectVisibleCards(state).length === 0

export function selectSelectedCardDetails({ cardStore }: RootState): CardDetailsOut | null {
  return cardStore.selectedCardId === null ? null : (cardStore.cardDetails[cardStore.selectedCardId] ?? null)
}

/** As the list tells of it, until its details have come. */
export const selectSelectedCard = (state: RootState): CardDetailsOut | CardOut | undefined =>
  selectSelectedCardDetails(state) ?? selectVisibleCards(state)[selectSelectedCardIndex(state)]

/** The four answers once all of them are given. */
export const selectApplicationAnswers = createSelector(
  [selectCardApplicationDraft],
  ({ occupation, annual_salary, account_purpose, expected_monthly_volume }): ApplicationAnswers | null =>
    occupation && annual_salary && account_purpose && expected_monthly_volume
      ? { occupation, annual_salary, account_purpose, expected_monthly_volume }
      : null,
)

export const selectIsCardApplicationDraftComplete = (state: RootState) =>
  selectApplicationAnswers(state) !== null

export function selectIsCardApplicationManualReview(state: RootState): boolean {
  const application = selectCardApplication(state)
  return (
    selectVisibleCards(state).length === 0 &&
    application?.status === 'IN_PROGRESS' &&
    application.substatus === 'MANUAL_REVIEW'
  )
}

export const selectCanCreateNewCard = (state: RootState) =>
  selectVisibleCards(state).length < MAX_VIRTUAL_CARDS

export function selectSelectedCardIndex(state: RootState): number {
  const index = selectVisibleCards(state).findIndex(({ id }) => id === selectSelectedCardId(state))
  return Math.max(0, index)
}

export const selectIsCardInGoogleWallet = (state: RootState) =>
  selectSelectedCardDetails(state)?.token_wallets.some(({ wallet }) => wallet === 'GOOGLE') ?? false

export const selectSelectedCardStatus = (state: RootState) => selectSelectedCardDetails(state)?.status ?? null

export const selectIsSelectedCardExpired = (state: RootState) => selectSelectedCardStatus(state) === 'EXPIRED'

export function selectCanReissueSelectedCard(state: RootState): boolean {
  const status = selectSelectedCardStatus(state)
  return state.featureFlags.flags.featureCardReissue && (status === 'ACTIVE' || status === 'FROZEN')
}
