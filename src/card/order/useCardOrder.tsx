import { useNavigation } from 'expo-router'
import { useEffect, useState } from 'react'

import { useMaintenanceEnd } from '@/core/api/useMaintenanceEnd'
import { getError, isConnectionError } from '@/core/errors'
import { useFirstWait } from '@/core/hooks/useFirstWait'
import { useIsInFront } from '@/core/hooks/useIsInFront'
import { useWhenInFront } from '@/core/hooks/useWhenInFront'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { random } from '@/device/random'
import { useLocale } from '@/i18n/useLocale'
import { navigateToCard } from '@/shell/navigation'
import { useActionRunner } from '@/ui/feedback/useActionRunner'
import { useError } from '@/ui/feedback/useError'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'

import { ConfirmationError, ConfirmationSuccess } from './orderSheets'
import { createApplication, createCard, fetchCardPreview } from '../data/cardActions'
import type { CardIntent } from '../data/CardAPI'
import { selectApplicationAnswers, selectCardApplication } from '../data/cardSelectors'

function cardIntent(asset: string): CardIntent {
  return { type: 'VIRTUAL', name: 'Virtual Card', wallet_assets: [asset.toUpperCase()] }
}

const leave = () => navigateToCard({ dismiss: true })

/** The fee of a card on this wallet, and its order: as an application where the service asks for one. */
export function useCardOrder(asset: string) {
  const { t } = useLocale()
  const dispatch = useAppDispatch()
  const navigation = useNavigation()
  const run = useActionRunner()
  const { errorAlert } = useError()
  const { showBottomSheet } = useBottomSheet()
  const whenInFront = useWhenInFront()
  const focused = useIsInFront()
  const answers = useAppSelector((state) =>
    selectCardApplication(state)?.status === 'NEEDS_APPLICATION' ? selectApplicationAnswers(state) : null,
  )
  const feeLoading = useAppSelector((state) => state.cardStore.loadingState.cardPreview)
  const held = useAppSelector((state) => state.cardStore.cardPreview)
  // Also that of an earlier opening: a second order would be a second card, and a second fee.
  const ordering = useAppSelector(
    ({ cardStore: { loadingState } }) => loadingState.createCard || loadingState.createApplication,
  )
  const awaitsEarlier = useFirstWait(ordering)
  // One for all attempts: the service then takes an application once, even if its answer was lost.
  const [applicationId] = useState(() => random.uuid())

  // Only the preview whose fee is on screen can be ordered.
  const preview = !feeLoading && held?.asset === asset.toUpperCase() ? held : undefined

  useEffect(() => {
    // The end of an order drops the preview.
    if (!awaitsEarlier) void dispatch(fetchCardPreview(cardIntent(asset)))
  }, [dispatch, asset, awaitsEarlier])
  useMaintenanceEnd(() => dispatch(fetchCardPreview(cardIntent(asset))))

  // The answers go with an application that is taken, from whichever opening it was sent.
  const [applies, setApplies] = useState(false)
  if (answers && !applies) setApplies(true)
  const applied = applies && !answers
  useEffect(() => {
    if (applied && focused) leave()
  }, [applied, focused])

  async function order() {
    const intent = cardIntent(asset)
    if (answers) {
      await run(createApplication({ operation_id: applicationId, ...answers, card_intent: intent }), fail)
    } else if (preview && (await run(createCard({ operation_id: preview.operation_id, ...intent }), fail))) {
      showBottomSheet(
        'component',
        { component: <ConfirmationSuccess /> },
        {
          onClose: () => whenInFront(leave),
          concludes: { isOpen: navigation.isFocused, title: t('card.create.confirmation-success.title') },
        },
      )
    }
  }

  function fail(error: unknown) {
    // Without a connection it is not certain that there is no card.
    const needsSupport = !getError(error).is('INSUFFICIENT_FUNDS') && !isConnectionError(error)
    // Whoever has left may be busy in another sheet.
    const offerSupport = () =>
      navigation.isFocused() && showBottomSheet('component', { component: <ConfirmationError /> })
    errorAlert(error, needsSupport ? offerSupport : undefined)
  }

  return { fee: preview?.card_price, feeLoading, applies, ordering, order }
}
