import { useRef } from 'react'
import { type TextInputInstance } from 'react-native'

import { balanceIsZero } from '@/core/decimal'
import { useLocale } from '@/i18n/useLocale'
import { tapButtonOnCryptoWithdrawalAnalytics } from '@/integrations/analytics/taps'
import { useFeatureFlags } from '@/session/useFeatureFlags'
import { ScreenHeader } from '@/shell/stack/ScreenHeader'
import { useValidatedSubmit } from '@/ui/alerts/useValidatedSubmit'
import { UiSwitch } from '@/ui/choices/UiSwitch'
import { UiButton } from '@/ui/controls/UiButton'
import { DetailLine } from '@/ui/display/DetailLine'
import { InfoTooltip } from '@/ui/feedback/InfoTooltip'
import { UiNotification } from '@/ui/feedback/UiNotification'
import { type Asset } from '@/wallet/data/assets/asset'

import { DecimalInputWithEquivalent } from './DecimalInputWithEquivalent'
import { useCryptoWithdrawal } from './useCryptoWithdrawal'
import { useStartWarning } from './useWithdrawalWarnings'
import { useAddressSelector } from '../address-book/useAddressSelector'
import { startWarning } from '../data/startWarning'
import { AddressInput } from '../fields/AddressInput'
import { TagInput } from '../fields/TagInput'
import { NetworkSelect } from '../networks/NetworkSelect'
import { FormColumn } from '../parts/FormColumn'
import { recipientAmount } from '../withdrawal/withdrawalAmounts'
import { WithdrawalFigures } from '../withdrawal/WithdrawalFigures'

export function CryptoWithdrawalForm({
  asset,
  askedNetwork,
}: {
  asset: Asset
  askedNetwork: string | undefined
}) {
  const { t } = useLocale()
  const { featureAddressBook } = useFeatureFlags()
  const addressField = useRef<TextInputInstance>(null)

  const withdrawal = useCryptoWithdrawal(asset, askedNetwork)
  const { form, route, extra, fee, isLimitReached, isSending, networkSwitched } = withdrawal
  const { amount, wallet_address, exactAmount } = form.values
  const { network } = route
  const extraName = extra === 'tag' ? 'destination_tag' : 'memo'

  const openAddressBook = useAddressSelector({
    asset: asset.code,
    network: network?.name,
    onSelectAddress: withdrawal.pickEntry,
  })

  useStartWarning(route.hasChoice ? undefined : startWarning(asset.code, network?.name), addressField)

  function takeWholeBalance() {
    tapButtonOnCryptoWithdrawalAnalytics(asset.code, 'all_balance_withdrawal')
    if (!balanceIsZero(asset.balance) && !isLimitReached && !isSending) form.setValue('amount', asset.balance)
  }

  const names = {
    amount: t('withdrawal-screen.fields.amount'),
    wallet_address: t('withdrawal-screen.fields.address'),
    destination_tag: t('withdrawal-screen.fields.tag'),
  }
  const submit = useValidatedSubmit(form, names)

  return (
    <FormColumn
      button={
        <UiButton
          fullWidth
          disabled={!isSending && (!amount || !wallet_address || networkSwitched || fee === undefined)}
          loading={isSending || withdrawal.isUnsettled}
          onPress={submit}
          testID="withdraw-crypto-button-submit"
        >
          withdrawal-screen.buttons.withdraw
        </UiButton>
      }
    >
      <ScreenHeader
        title="withdrawal-screen.header.currency-title"
        titleOptions={{ currency: asset.ticker }}
      />
      <AddressInput
        ref={addressField}
        label={names.wallet_address}
        value={wallet_address}
        onChangeText={(address) => form.setValue('wallet_address', address)}
        onScan={withdrawal.takeScan}
        onOpenAddressBook={featureAddressBook ? openAddressBook : undefined}
        onReset={withdrawal.resetEntry}
        disabled={isSending}
        testID="withdraw-crypto-input-address"
      />
      {networkSwitched && (
        <UiNotification type="warning" message={t('withdrawal-screen.form.warning.address-book')} />
      )}
      {route.hasChoice && (
        <NetworkSelect
          variant="withdrawal"
          value={network?.name}
          networks={route.networks}
          currencyCode={asset.code}
          onChange={({ name }) => route.choose(name)}
          disabled={isSending}
          testID="withdraw-crypto-network"
        />
      )}
      {extra && (
        <TagInput
          label={t(`withdrawal-screen.fields.${extra}`)}
          value={form.values[extraName]}
          onChangeText={(text) => form.setValue(extraName, text)}
          disabled={isSending}
          testID={`withdraw-crypto-input-${extra}`}
        />
      )}
      <DecimalInputWithEquivalent
        label={t('wallet-screen.amount-form.placeholder')}
        currencyCode={asset.code}
        decimalDigits={network?.withdrawDecimals}
        value={amount}
        onChangeText={(text) => form.setValue('amount', text)}
        disabled={isSending || isLimitReached}
        testID="withdraw-crypto-input-amount"
      />
      <WithdrawalFigures
        asset={asset}
        minimum={network?.minAmountWithdrawal}
        fee={fee}
        recipientGets={recipientAmount(amount, fee, exactAmount)}
        onPressBalance={takeWholeBalance}
        onRetryFee={withdrawal.hasFeeFailed ? withdrawal.retryFee : undefined}
      >
        <DetailLine
          label="withdrawal-screen.fields.exact-amount"
          info={
            <InfoTooltip
              title="withdrawal-screen.fields.exact-amount-tooltip.title"
              description="withdrawal-screen.fields.exact-amount-tooltip.text"
            />
          }
        >
          <UiSwitch
            aria-label={t('withdrawal-screen.fields.exact-amount')}
            value={exactAmount}
            onValueChange={(exact) => form.setValue('exactAmount', exact)}
            disabled={isSending}
            testID="withdraw-crypto-exact-amount"
          />
        </DetailLine>
      </WithdrawalFigures>
    </FormColumn>
  )
}
