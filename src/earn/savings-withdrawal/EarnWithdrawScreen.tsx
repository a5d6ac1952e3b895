import { EarnWithdrawSchema } from '@/core/forms/savingsSchemas'
import { useFirstLoad } from '@/core/hooks/useFirstLoad'
import { useAppSelector } from '@/core/state'
import { useLocale } from '@/i18n/useLocale'
import { DetailLine } from '@/ui/display/DetailLine'
import { PendingPage } from '@/ui/feedback/PendingPage'
import { formatAmount } from '@/ui/format/formatAmount'
import { UiRow } from '@/ui/layout/UiRow'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'
import { BottomSheetCommonConfirmation } from '@/ui/sheets/BottomSheetCommonConfirmation'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'

import type { SavingsAccount } from '../data/savings/savingsRecords'
import { useSavingsAccount } from '../data/savings/useSavingsAccount'
import { useAssetRecords } from '../data/useAssetRecords'
import { useWalletReload } from '../data/useWalletReload'
import { AssetHeading, AssetValue } from '../parts/forms/AssetNames'
import { SavingsAmountForm } from '../parts/forms/SavingsAmountForm'
import { useFlexibleTransfer } from '../parts/forms/useFlexibleTransfer'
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
  const { account, awaited, reload } = useSavingsAccount(tariffId)
  const reloadWallet = useWalletReload()
  const confirm = useWithdrawalConfirmation()
  const withdrawing = useAppSelector((state) => state.savingsStore.loadingState.withdraw)
  useFirstLoad(reloadWallet)
  useAssetRecords([account?.tariff.currency])

  if (!account) return <PendingPage state={awaited ? 'loading' : 'failed'} retry={reload} />
  const asset = account.tariff.currency.toLowerCase()
  const balance = account.position.balance.value.amount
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
      schema={EarnWithdrawSchema(account.tariff.min_withdrawal.amount, asset)}
      label="earn.withdraw.input-label"
      submitLabel="earn.withdraw.buttons.withdraw"
      onSubmit={(amount, reset) => confirm(account, amount, reset)}
      submitting={withdrawing}
      testID="earn-withdraw"
    />
  )
}

function useWithdrawalConfirmation() {
  const { t } = useLocale()
  const { showBottomSheet } = useBottomSheet()
  const withdraw = useFlexibleTransfer('withdraw')

  return (account: SavingsAccount, amount: string, resetForm: () => void) => {
    const asset = account.tariff.currency.toLowerCase()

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
          onSubmit={withdraw(account, amount, resetForm)}
        />
      ),
    })
  }
}
