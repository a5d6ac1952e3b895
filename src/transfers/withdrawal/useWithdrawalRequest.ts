import { useEffect, useEffectEvent, useRef } from 'react'

import { uncovered } from '@/core/cover'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { navigateToWithdrawalConfirmation } from '@/shell/navigation'
import { useActionRunner } from '@/ui/feedback/useActionRunner'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'
import { createWithdrawalRequest, fetchBalances } from '@/wallet/data/finance/financeActions'
import { type WithdrawalRequest } from '@/wallet/data/finance/FinanceAPI'
import { recheckBalances } from '@/wallet/data/finance/recheckBalances'
import { useUnsettledTransfer } from '@/wallet/data/finance/useUnsettledTransfer'

import { confirmationRows, type WithdrawalNames } from './confirmationRows'
import { useWithdrawalAccepted } from './useWithdrawalAccepted'

/** The way of a withdrawal from its form: the sheet, the request, and then the wallet or the codes. */
export function useWithdrawalRequest(fee: string | undefined, onError: (error: unknown) => void) {
  const dispatch = useAppDispatch()
  const run = useActionRunner()
  const { showBottomSheet, hideBottomSheet } = useBottomSheet()
  const { isAccepted, accepted } = useWithdrawalAccepted()
  // Also that of a form which was left meanwhile: without its outcome the user might send the money again.
  const isSending = useAppSelector((state) => state.withdrawalStore.isSending)
  const isUnsettled = useUnsettledTransfer('balances', () => dispatch(fetchBalances()).unwrap())

  const isReviewed = useRef(false)
  /** Left open, the sheet would confirm a fee that is no longer taken. */
  const closeReview = useEffectEvent(() => {
    if (isReviewed.current) hideBottomSheet()
  })
  useEffect(() => closeReview(), [fee])

  async function send(request: WithdrawalRequest) {
    hideBottomSheet()
    const answer = await run(createWithdrawalRequest(request), (error) => {
      onError(error)
      recheckBalances(dispatch, error)
    })
    if (answer?.payment_confirmed) {
      accepted()
    } else if (answer && (await uncovered())) {
      // Wherever the user is by now: they take it for sent, and nothing else leads to its codes.
      navigateToWithdrawalConfirmation(answer)
    }
  }

  function review(request: WithdrawalRequest, names: WithdrawalNames) {
    // A sheet sends once: the server could not tell a repeated request from a second withdrawal.
    let sending: Promise<void> | undefined
    isReviewed.current = true
    showBottomSheet(
      'confirmationWithdrawal',
      {
        fields: confirmationRows(request, names),
        onCancel: hideBottomSheet,
        onConfirm: () => {
          sending = sending ?? send(request)
        },
      },
      {
        onClose: () => {
          isReviewed.current = false
        },
      },
    )
  }

  return { isSending: isSending || isAccepted, isUnsettled, review }
}
