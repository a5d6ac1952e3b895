import { toDecimal } from '@/core/decimal'
import { EarnWithdrawSchema } from '@/core/forms/savingsSchemas'
import { useLocale } from '@/i18n/useLocale'
import { earnWithdraw } from '@/integrations/analytics/taps'
import { Loading } from '@/ui/controls/Loading'
import { DetailLine } from '@/ui/display/DetailLine'
import { formatAmount } from '@/ui/format/formatAmount'
import { UiRow } from '@/ui/layout/UiRow'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'
import {
  BottomSheetCommonConfirmation,
  type ConfirmationForm,
} from '@/ui/sheets/BottomSheetCommonConfirmation'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'

import type { SavingsAccount } from '../data/savings/savingsRecords'
import { useSavingsAccount } from '../data/savings/useSavingsAccount'
import { useSavingsOperations } from '../data/savings/useSavingsData'
import { useAssetRecords } from '../data/useAssetRecords'
import { useFirstLoad } from '../data/useFirstLoad'
import { useWalletReload } from '../data/useWalletReload'
import { AssetHeading, AssetValue } from '../parts/forms/AssetNames'
import { SavingsAmountForm } from '../parts/forms/SavingsAmountForm'
import { useSavingsSuccess } from '../parts/forms/useSavingsSuccess'
import { useSubject } from '../stack/useSubject'

export function EarnWithdrawScreen() {
  const tariffId = useSubject('tariffId')
  return (
    <UiScreenContainer testID="earn-withdraw-screen">
      {tariffId && <Withdrawal key={tariffId} tariffId={tariffId} />}
    </UiScreenContainer>
  )
}

function Withdrawal({ tariffId }: { tariffId: string }) {
  const { account, awaited } = useSavingsAccount(tariffId)
  const reloadWallet = useWalletReload()
  const confirm = useWithdrawalConfirmation(reloadWallet)
  const asset = account?.tariff.currency.toLowerCase()
  const balance = account?.position.balance.value.amount ?? ''
  useFirstLoad(reloadWallet)
  useAssetRecords([asset])

  if (awaited) return <Loading />
  return (
    <SavingsAmountForm
      above={
        <UiRow column offset={40} offsetTop={24}>
          <AssetHeading asset={asset} />
          <DetailLine label="earn.withdraw.balance-label">{formatAmount(balance, asset)}</DetailLine>
        </UiRow>
      }
      asset={asset}
      balance={balance}
      schema={EarnWithdrawSchema(account?.tariff.min_withdrawal.amount ?? '0', asset ?? '')}
      label="earn.withdraw.input-label"
      submitLabel="earn.withdraw.buttons.withdraw"
      onSubmit={account ? (amount, reset) => confirm(account, amount, reset) : undefined}
      testID="earn-withdraw"
    />
  )
}

function useWithdrawalConfirmation(reloadWallet: () => Promise<void>) {
  const { t } = useLocale()
  const { showBottomSheet } = useBottomSheet()
  const { withdraw, fetchAccount, fetchAccounts, fetchSummary } = useSavingsOperations()
  const showSuccess = useSavingsSuccess()

  return ({ tariff, position }: SavingsAccount, amount: string, resetForm: () => void) => {
    const tariffId = tariff.id
    const asset = tariff.currency.toLowerCase()

    const send = async (sheet: ConfirmationForm) => {
      const result = await withdraw({ tariffId, amount, asset })
      sheet.setSubmitting(false)
      if (result === null) return
      earnWithdraw(amount, asset)
      void Promise.all([fetchAccount({ tariffId }), fetchAccounts(), reloadWallet(), fetchSummary()])
      resetForm()
      showSuccess('withdraw.success', {
        asset,
        amount,
        total: toDecimal(position.balance.value.amount).minus(amount),
      })
    }

    showBottomSheet('component', {
      component: (
        <BottomSheetCommonConfirmation
          title={t('earn.withdraw.confirmation.title')}
          fields={[
            { label: t('earn.account-type.flexible'), component: <AssetValue asset={asset} /> },
            { label: t('earn.withdraw.confirmation.withdrawal-amount'), value: formatAmount(amount, asset) },
          ]}
          submitButtonLabel="earn.withdraw.confirmation.buttons.confirm"
          cancelButtonLabel="earn.withdraw.confirmation.buttons.cancel"
          onSubmit={send}
        />
      ),
    })
  }
}
