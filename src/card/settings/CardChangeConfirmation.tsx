/*
 * Asks for confirmation, then freezes, unfreezes or terminates one card. On submit the change is
 * sent, the card's details and the card list are fetched again, and then the sheet is told to
 * close. A failure starts the same refresh and raises an alert, leaving the sheet open for another
 * try unless the card turns out to be frozen already.
 */
import { APIError } from '@/core/errors'
import { joinRunning } from '@/core/joinRunning'
import { useAppDispatch } from '@/core/state'
import { useLocale } from '@/i18n/useLocale'
import { useError } from '@/ui/feedback/useError'
import {
  BottomSheetCommonConfirmation,
  type ConfirmationForm,
} from '@/ui/sheets/BottomSheetCommonConfirmation'

import { fetchCardDetails, fetchCards, freezeCard, terminateCard, unfreezeCard } from '../data/cardActions'

export type CardChange = 'freeze' | 'unfreeze' | 'terminate'

const actions = { freeze: freezeCard, unfreeze: unfreezeCard, terminate: terminateCard }

/** Asks before a card's state is changed, and closes once the screen behind it shows the new one. */
export function CardChangeConfirmation({ change, cardId }: { change: CardChange; cardId: string }) {
  const { t } = useLocale()
  const dispatch = useAppDispatch()
  const { errorAlert } = useError()
  // The change completes the text keys: `freeze` gives `card.settings.freeze-card.title`. A new
  // kind of change needs its texts under that pattern.
  const texts = `card.settings.${change}-card` as const

  async function confirm({ setSubmitting, close }: ConfirmationForm) {
    const request = { card_id: cardId }
    const refresh = () => Promise.all([dispatch(fetchCardDetails(request)), dispatch(fetchCards())])
    try {
      // The key holds both change and card, so a freeze and a termination, or two cards, are not
      // taken for one request. `unwrap` turns a refusal into a throw, which skips the close below.
      await joinRunning(`${change}/${cardId}`, () => dispatch(actions[change](request)).unwrap())
      await refresh()
      close()
    } catch (error) {
      // What was refused may have been done before, by an attempt whose answer was lost.
      void refresh()
      const alreadyFrozen =
        change === 'freeze' && error instanceof APIError && error.is('CARD_ALREADY_FROZEN')
      errorAlert(error, alreadyFrozen ? close : undefined)
    }
    // Reached after success and failure alike, because the catch does not rethrow.
    setSubmitting(false)
  }

  return (
    <BottomSheetCommonConfirmation
      title={t(`${texts}.title`)}
      description={t(`${texts}.description`)}
      cancelButtonLabel={`${texts}.cancel`}
      submitButtonLabel={`${texts}.confirm`}
      onSubmit={(form) => void confirm(form)}
    />
  )
}
