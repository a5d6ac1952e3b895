import { useNavigation } from 'expo-router'
import { useRef } from 'react'

import { isRefusal } from '@/core/api/isRefusal'
import { getError } from '@/core/errors'
import { useIsMounted } from '@/core/hooks/useIsMounted'
import { useLocale } from '@/i18n/useLocale'
import type { ActionOptions } from '@/ui/feedback/useActionRunner'
import { useError } from '@/ui/feedback/useError'
import { useNotifications } from '@/ui/feedback/useNotifications'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'

import { BottomSheetBorrowConfirmation, type Offer } from './BottomSheetBorrowConfirmation'
import type { SecuredFinancingPreview } from '../data/creditLineRecords'
import { useBorrowActions } from '../data/useBorrowActions'
import { useReturnToCreditLines } from '../parts/page/useReturnToCreditLines'
import type { Pricing } from '../parts/proposal/useProposal'

/** Gives the function that has the proposed line initiated and asks for its confirmation. */
export function useOpening(preview: SecuredFinancingPreview, pricing: Pricing<SecuredFinancingPreview>) {
  const { t } = useLocale()
  const navigation = useNavigation()
  const isMounted = useIsMounted()
  const returnToCreditLines = useReturnToCreditLines()
  const { showBottomSheet, hideBottomSheet } = useBottomSheet()
  const { showNotification } = useNotifications()
  const { errorAlert } = useError()
  const { fetchInitialBorrow, fetchBorrowDetails } = useBorrowActions()
  /** The line of a confirmation without an answer. It may exist. */
  const unanswered = useRef<string>(undefined)

  /** Whether another line may be opened. If that of an earlier confirmation exists, this was the success. */
  async function settleUnanswered(): Promise<boolean> {
    const id = unanswered.current
    if (id === undefined) return true
    const line = await fetchBorrowDetails({
      id,
      withoutErrorAlert: true,
      callbacks: {
        error(failure) {
          if (isRefusal(failure)) unanswered.current = undefined
          else errorAlert(failure)
        },
      },
    })
    if (line) {
      const outcome = line.status === 'ACTIVE' ? 'success' : 'review'
      showNotification('success', t(`borrow.open-credit-line.${outcome}.title`))
      returnToCreditLines()
    }
    return unanswered.current === undefined
  }

  async function initiate(
    priced: SecuredFinancingPreview,
    call?: ActionOptions<unknown>,
  ): Promise<Offer | null> {
    const initiation = await fetchInitialBorrow({
      ...call,
      id: priced.operation_id,
      borrowLimit: priced.borrowing_power.value,
      collateral: priced.pledged_collateral.map(({ value }) => value),
    })
    return initiation && { operationId: priced.operation_id, initiation }
  }

  function restart() {
    unanswered.current = undefined
    if (isMounted()) pricing.restart()
  }

  async function renew(call: ActionOptions<unknown>) {
    const priced = await pricing.reprice(call)
    return priced && initiate(priced, call)
  }

  function fail(error: unknown, { initiation }: Offer, isOpen: () => boolean) {
    unanswered.current = isRefusal(error) ? undefined : initiation.secured_financing_id
    if (!getError(error).is('INSUFFICIENT_COLLATERAL')) return
    if (isOpen()) hideBottomSheet()
    pricing.refresh()
  }

  return async function open() {
    if (!(await settleUnanswered())) return
    const offer = await initiate(preview)
    if (!offer) pricing.refresh()
    else if (navigation.isFocused()) {
      showBottomSheet('component', {
        component: (
          <BottomSheetBorrowConfirmation
            offer={offer}
            onRenew={renew}
            onFinish={returnToCreditLines}
            onClose={restart}
            onError={fail}
          />
        ),
      })
    }
  }
}
