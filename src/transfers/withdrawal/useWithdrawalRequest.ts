import { useState } from 'react'

import { useIsMounted } from '@/core/hooks/useIsMounted'
import { useAppDispatch } from '@/core/state'
import { navigateToWithdrawalConfirmation } from '@/shell/navigation'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'
import { createWithdrawalRequest } from '@/wallet/data/finance/financeActions'
import { type WithdrawalRequest } from '@/wallet/data/finance/FinanceAPI'

import { type WithdrawalConfirmationRow } from './BottomSheetConfirmationWithdrawal'
import { useWithdrawalAccepted } from './useWithdrawalAccepted'

/** The way of a withdrawal from its form: the sheet, the request, and then the wallet or the codes. */
export function useWithdrawalRequest(onError: (error: unknown) => void) {
  const dispatch = useAppDispatch()
  const { showBottomSheet, hideBottomSheet } = useBottomSheet()
  const accepted = useWithdrawalAccepted()
  const isMounted = useIsMounted()
  const [isSending, setIsSending] = useState(false)

  async function send(request: WithdrawalRequest) {
    hideBottomSheet()
    setIsSending(true)
    const outcome = await dispatch(createWithdrawalRequest(request))
    if (!createWithdrawalRequest.fulfilled.match(outcome)) {
      onError(outcome.payload)
    } else if (outcome.payload.payment_confirmed) {
      // The form stays locked while it is left.
      accepted()
      return
    } else if (isMounted()) {
      navigateToWithdrawalConfirmation(outcome.payload)
    }
    setIsSending(false)
  }

  function review(request: WithdrawalRequest, fields: WithdrawalConfirmationRow[]) {
    // A sheet sends once: the server could not tell a repeated request from a second withdrawal.
    let sending: Promise<void> | undefined
    showBottomSheet('confirmationWithdrawal', {
      fields,
      onCancel: hideBottomSheet,
      onConfirm: () => {
        sending = sending ?? send(request)
      },
    })
  }

  return { isSending, review }
}
