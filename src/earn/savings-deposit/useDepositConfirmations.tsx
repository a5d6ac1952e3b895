import { useNavigation } from 'expo-router'
import { useState } from 'react'

import { isRefusal } from '@/core/api/isRefusal'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { useLocale } from '@/i18n/useLocale'
import { earnDeposit } from '@/integrations/analytics/taps'
import { UiNotification } from '@/ui/feedback/UiNotification'
import { formatAmount } from '@/ui/format/formatAmount'
import { BottomSheetCommonConfirmation } from '@/ui/sheets/BottomSheetCommonConfirmation'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'

import { BottomSheetFixedDepositConfirmation } from './BottomSheetFixedDepositConfirmation'
import { SavingsTerms } from './SavingsTerms'
import { recheckSavings } from '../data/savings/recheckSavings'
import type { FixedDepositPreview, FixedTariff, SavingsAccount } from '../data/savings/savingsRecords'
import { useSavingsOperations } from '../data/savings/useSavingsData'
import { AssetValue } from '../parts/forms/AssetNames'
import { useFlexibleTransfer } from '../parts/forms/useFlexibleTransfer'
import { useSavingsSuccess } from '../parts/forms/useSavingsSuccess'

/** The two ways from an amount to a deposit. A sheet sends what it was opened with, whatever arrives later. */
export function useDepositConfirmations() {
  const { t } = useLocale()
  const dispatch = useAppDispatch()
  const navigation = useNavigation()
  const { showBottomSheet } = useBottomSheet()
  const savings = useSavingsOperations()
  const showSuccess = useSavingsSuccess()
  const depositFlexibly = useFlexibleTransfer('deposit')
  const [previewing, setPreviewing] = useState(false)
  const depositing = useAppSelector(
    ({ savingsStore: { loadingState } }) => loadingState.deposit || loadingState.fixedDeposit,
  )

  const confirmFlexible = (account: SavingsAccount) => (amount: string, resetForm: () => void) => {
    const { tariff } = account
    const asset = tariff.currency.toLowerCase()

    showBottomSheet('component', {
      component: (
        <BottomSheetCommonConfirmation
          title={t('earn.deposit.confirmation.title')}
          fields={[
            { label: t('earn.account-type.flexible'), component: <AssetValue asset={asset} /> },
            { label: t('earn.deposit.confirmation.deposit-amount'), value: formatAmount(amount, asset) },
            { label: t('earn.deposit.confirmation.apy'), value: tariff.apy ? `${tariff.apy}%` : '-' },
          ]}
          footerContent={
            <UiNotification type="info-alt">
              <SavingsTerms sentence="earn.deposit.confirmation.terms" color="notificationTextAlt" />
            </UiNotification>
          }
          submitButtonLabel="earn.deposit.confirmation.buttons.confirm"
          cancelButtonLabel="earn.deposit.confirmation.buttons.cancel"
          onSubmit={depositFlexibly(account, amount, resetForm)}
        />
      ),
    })
  }

  const confirmFixed = (tariff: FixedTariff) => async (amount: string, resetForm: () => void) => {
    const asset = tariff.currency.toLowerCase()
    const deposit = { tariffId: tariff.id, amount, asset }
    setPreviewing(true)
    const preview = await savings.previewDeposit(deposit)
    setPreviewing(false)
    // Whoever has left meanwhile is not asked on another screen.
    if (!preview || !navigation.isFocused()) return

    const send = async (autoRenew: boolean, terms: FixedDepositPreview, isOpen: () => boolean) => {
      const { apr, period, operation_id: operationId } = terms
      let failure: unknown
      const result = await savings.depositFixedSavings({
        ...deposit,
        apr,
        period,
        operationId,
        autoRenew,
        callbacks: { error: (error) => (failure = error) },
      })
      recheckSavings(dispatch, failure)
      if (result === null) return isRefusal(failure)

      earnDeposit(amount, asset)
      resetForm()
      showSuccess(isOpen, 'deposit.success-fixed')
      return true
    }

    showBottomSheet('component', {
      component: (
        <BottomSheetFixedDepositConfirmation
          assetCode={asset}
          depositAmount={amount}
          previewData={preview}
          onRenew={(call) => savings.previewDeposit({ ...deposit, ...call })}
          onSubmit={send}
        />
      ),
    })
  }

  return { submitting: previewing || depositing, confirmFlexible, confirmFixed }
}
