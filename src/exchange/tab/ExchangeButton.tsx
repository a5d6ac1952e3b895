import { useEffect } from 'react'

import { useAppDispatch, useAppSelector } from '@/core/state'
import { keyboard } from '@/device/keyboard'
import { useLocale } from '@/i18n/useLocale'
import { useCustomAlert } from '@/ui/alerts/useCustomAlert'
import { UiButton } from '@/ui/controls/UiButton'
import { useBottomSheet, useIsSheetOpen } from '@/ui/sheets/useBottomSheet'
import { fetchBalances } from '@/wallet/data/finance/financeActions'
import { useUnsettledTransfer } from '@/wallet/data/finance/useUnsettledTransfer'

import { useMatchingEstimate, useQuoteForm } from './useQuoteCycle'
import type { QuoteCycle } from '../quote/quoteCycle'

/** Opens the confirmation, and passes on to the cycle what happens there. */
export function ExchangeButton({ cycle }: { cycle: QuoteCycle }) {
  const { t } = useLocale()
  const dispatch = useAppDispatch()
  const { alert } = useCustomAlert()
  const { showBottomSheet, hideBottomSheet } = useBottomSheet()
  // Not told by `onClose`, which another sheet drops when it takes the confirmation's place.
  const sheetOpen = useIsSheetOpen()
  useEffect(() => {
    if (!sheetOpen) cycle.confirmationClosed()
  }, [cycle, sheetOpen])

  const ready = useQuoteForm(cycle, (form) => !form.updating && form.payValid)
  const estimate = useMatchingEstimate(cycle)
  const blocked = useAppSelector(
    ({ exchangeStore }) => exchangeStore.loadingState.execute || exchangeStore.errors.estimate !== null,
  )
  const unsettled = useUnsettledTransfer('balances', () => dispatch(fetchBalances()).unwrap())

  /** The user may have pushed it away while it was executing, and be looking at another sheet by now. */
  function closeConfirmation() {
    if (cycle.isConfirming()) hideBottomSheet()
  }

  function confirm() {
    const { pair, amounts } = cycle.getForm()
    showBottomSheet('exchangeConfirmation', {
      from: { asset: pair.from, amount: amounts.from },
      to: { asset: pair.to },
      onExecute: cycle.executionStarted,
      onCancel: hideBottomSheet,
      onComplete: () => {
        closeConfirmation()
        cycle.executionSucceeded()
      },
      onError: () => {
        closeConfirmation()
        cycle.executionFailed()
      },
      onUnanswered: cycle.executionUnanswered,
    })
  }

  function submit() {
    keyboard.dismiss()
    const outcome = cycle.submit()
    if (outcome === 'confirm') confirm()
    else if (outcome)
      alert('', t(`exchange-screen.errors.${outcome}`), [{ text: t('alert.ok'), style: 'cancel' }])
  }

  return (
    <UiButton
      disabled={!ready || !estimate || blocked || unsettled}
      onPress={submit}
      testID="exchange-button-submit"
    >
      exchange-screen.actions.exchange
    </UiButton>
  )
}
