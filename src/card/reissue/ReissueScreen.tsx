/*
 * Shows what replacing the selected card costs and orders the replacement. The preview has to come
 * first: its card and operation ids are what the order sends, and the button is disabled without
 * it. The store holds the preview and the loading flags, while local state remembers whether this
 * opening got its answer and for which card it asked. Once the card is replaced, or another one is
 * selected, the page goes back.
 */
import { useEffect, useEffectEvent, useState } from 'react'

import { useMaintenanceEnd } from '@/core/api/useMaintenanceEnd'
import { useWhenInFront } from '@/core/hooks/useWhenInFront'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { useLocale } from '@/i18n/useLocale'
import { useFeatureFlags } from '@/session/useFeatureFlags'
import { useRouteInactive } from '@/shell/guards'
import { navigateToBack } from '@/shell/navigation'
import { ScreenHeader } from '@/shell/stack/ScreenHeader'
import { UiButton } from '@/ui/controls/UiButton'
import { DetailLine } from '@/ui/display/DetailLine'
import { useActionRunner } from '@/ui/feedback/useActionRunner'
import { useError } from '@/ui/feedback/useError'
import { useNotifications } from '@/ui/feedback/useNotifications'
import { Page } from '@/ui/layout/Page'
import { UiText } from '@/ui/text/UiText'

import { fetchCardDetails, fetchReissuePreview, reissueCard } from '../data/cardActions'
import { selectSelectedCard } from '../data/cardSelectors'
import { useSelectedCardId } from '../data/useSelectedCardId'
import { FeeSummary, feeText } from '../parts/FeeSummary'

/**
 * The flag is tested in the render as well, so that with the feature off the form is not mounted
 * and no preview is requested.
 */
export function ReissueScreen() {
  const { featureCardReissue } = useFeatureFlags()
  useRouteInactive(!featureCardReissue)
  return featureCardReissue && <ReissueForm />
}

function ReissueForm() {
  const { t } = useLocale()
  const dispatch = useAppDispatch()
  const run = useActionRunner()
  const { showNotification } = useNotifications()
  const whenInFront = useWhenInFront()
  const cardId = useSelectedCardId()
  const { preview, loading, openedFor } = useReissuePreview(cardId)
  const reissuing = useAppSelector((state) => state.cardStore.loadingState.reissueCard)
  const card = useAppSelector(selectSelectedCard)

  // Also by an earlier opening of this page: it has nothing to offer for a card that is gone.
  const [reissued, setReissued] = useState(false)
  // Opened for card A, the page counts as replaced when B becomes the selected one; a selection
  // that is null for the moment does not count.
  const replaced = reissued || (cardId !== null && cardId !== openedFor)
  const leave = useEffectEvent(() => whenInFront(navigateToBack))
  // Depends on the flag alone, so the page is left once, even when the answer and the new
  // selection come one after the other.
  useEffect(() => {
    if (replaced) leave()
  }, [replaced])

  async function reissue() {
    if (!preview) return
    // Both ids are taken from the preview and not from the selection, so the order belongs to the
    // fee on the screen.
    const answer = await run(reissueCard({ card_id: preview.card_id, operation_id: preview.operation_id }))
    // Without an answer the page stays as it is, and the button can be pressed again.
    if (!answer) return
    setReissued(true)
    showNotification('success', t('card.reissue.success'))
    // The id comes from the answer, not from the card the page was opened for. Nothing waits for
    // these details.
    void dispatch(fetchCardDetails({ card_id: answer.card.id }))
  }

  return (
    <Page
      action={
        <UiButton fullWidth disabled={!preview} loading={reissuing} onPress={reissue}>
          card.reissue.button
        </UiButton>
      }
    >
      <ScreenHeader title="card.reissue.title" titleOptions={{ last4: card?.last4 ?? '' }} />
      <UiText tx="card.reissue.description" center />
      <FeeSummary loading={loading}>
        <DetailLine label="card.reissue.funding-source">{card?.balance?.asset ?? ''}</DetailLine>
        <DetailLine label="card.reissue.fee">{feeText(preview?.reissue_price)}</DetailLine>
      </FeeSummary>
    </Page>
  )
}

/** Asked for once, as soon as a card is selected. It counts only if it was answered now, and for that card. */
function useReissuePreview(selectedId: string | null) {
  const run = useActionRunner()
  const { errorAlert } = useError()
  const held = useAppSelector((state) => state.cardStore.reissuePreview)
  const loading = useAppSelector((state) => state.cardStore.loadingState.reissuePreview)
  const [answered, setAnswered] = useState(false)
  const [cardId, setCardId] = useState(selectedId)
  // Keeps the first id that is not null and ignores later ones, which lets ReissueForm notice a
  // change. Setting state during render is allowed here because the condition is false on the next
  // pass.
  if (cardId === null && selectedId !== null) setCardId(selectedId)

  // Raised only to run the effect below again; once there has been an answer, the end of
  // maintenance asks for nothing.
  const [attempt, setAttempt] = useState(0)
  useMaintenanceEnd(() => answered || setAttempt(attempt + 1))

  const whenInFront = useWhenInFront()
  const ask = useEffectEvent((card_id: string, isOpen: () => boolean) => {
    // An alert is raised only while its request is current: unmounting or a newer attempt silences
    // it. Answering it leads back.
    const fail = (error: unknown) => isOpen() && errorAlert(error, () => whenInFront(navigateToBack))
    void run(fetchReissuePreview({ card_id }), fail).then((answer) => answer && setAnswered(true))
  })
  useEffect(() => {
    if (cardId === null) return undefined
    let open = true
    ask(cardId, () => open)
    return () => {
      open = false
    }
  }, [cardId, attempt])

  // Compared with the present selection, so the fee and the button drop out at once when that
  // changes.
  const preview = answered && held?.card_id === selectedId ? held : undefined
  return { preview, loading, openedFor: cardId }
}
