import { useEffect, useState } from 'react'

import { useMaintenanceEnd } from '@/core/api/useMaintenanceEnd'
import { APIError } from '@/core/errors'
import { useIsMounted } from '@/core/hooks/useIsMounted'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { random } from '@/device/random'
import { navigateToCard } from '@/shell/navigation'
import { useError } from '@/ui/feedback/useError'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'

import { ConfirmationError, ConfirmationSuccess } from './orderSheets'
import { createApplication, createCard, fetchCardPreview } from '../data/cardActions'
import type { CardIntent } from '../data/CardAPI'
import { selectApplicationAnswers, selectCardApplication } from '../data/cardSelectors'

function cardIntent(asset: string): CardIntent {
  return { type: 'VIRTUAL', name: 'Virtual Card', wallet_assets: [asset.toUpperCase()] }
}

/** The fee of a card on this wallet, and its order: as an application where the service asks for one. */
export function useCardOrder(asset: string) {
  const dispatch = useAppDispatch()
  const { errorAlert } = useError()
  const { showBottomSheet } = useBottomSheet()
  const isOpen = useIsMounted()
  const answers = useAppSelector((state) =>
    selectCardApplication(state)?.status === 'NEEDS_APPLICATION' ? selectApplicationAnswers(state) : null,
  )
  const feeLoading = useAppSelector((state) => state.cardStore.loadingState.cardPreview)
  const held = useAppSelector((state) => state.cardStore.cardPreview)
  const [ordering, setOrdering] = useState(false)
  // One for all attempts: the service then takes an application once, even if its answer was lost.
  const [applicationId] = useState(() => random.uuid())

  // Only the preview whose fee is on screen can be ordered.
  const preview = !feeLoading && held?.asset === asset.toUpperCase() ? held : undefined

  useEffect(() => {
    void dispatch(fetchCardPreview(cardIntent(asset)))
  }, [dispatch, asset])
  useMaintenanceEnd(() => dispatch(fetchCardPreview(cardIntent(asset))))

  function leave() {
    if (isOpen()) navigateToCard({ dismiss: true })
  }

  async function send() {
    const intent = cardIntent(asset)
    if (answers) {
      await dispatch(
        createApplication({ operation_id: applicationId, ...answers, card_intent: intent }),
      ).unwrap()
      leave()
    } else if (preview) {
      await dispatch(createCard({ operation_id: preview.operation_id, ...intent })).unwrap()
      showBottomSheet('component', { component: <ConfirmationSuccess /> }, { onClose: leave })
    }
  }

  function fail(error: unknown) {
    const lacksMoney = error instanceof APIError && error.is('INSUFFICIENT_FUNDS')
    const offerSupport = () => showBottomSheet('component', { component: <ConfirmationError /> })
    errorAlert(error, lacksMoney ? undefined : offerSupport)
  }

  async function order() {
    setOrdering(true)
    await send().catch(fail)
    setOrdering(false)
  }

  return { fee: preview?.card_price, feeLoading, applies: answers !== null, ordering, order }
}
