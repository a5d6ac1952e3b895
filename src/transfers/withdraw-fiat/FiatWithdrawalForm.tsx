import { toDecimal } from '@/core/decimal'
import { withFiatErrorParams } from '@/core/errors'
import { withdrawalSepaInitialErrors, withdrawalSepaSchema } from '@/core/forms/transferSchemas'
import { useForm } from '@/core/forms/useForm'
import { keyboard } from '@/device/keyboard'
import { useLocale } from '@/i18n/useLocale'
import { walletWithdrawalInitiated } from '@/integrations/analytics/taps'
import { useAuth } from '@/session/useAuth'
import { useValidatedSubmit } from '@/ui/alerts/useValidatedSubmit'
import { UiButton } from '@/ui/controls/UiButton'
import { UiNotification } from '@/ui/feedback/UiNotification'
import { useError } from '@/ui/feedback/useError'
import { DecimalInput } from '@/ui/inputs/DecimalInput'
import { UiInput } from '@/ui/inputs/UiInput'
import { type Asset } from '@/wallet/data/assets/asset'

import { fiatWithdrawalRequest } from './fiatWithdrawal'
import { RecipientFields } from './RecipientFields'
import { type RailGateway } from '../data/gateways'
import { FormColumn } from '../parts/FormColumn'
import { useWithdrawalFee } from '../withdrawal/useWithdrawalFee'
import { useWithdrawalLimit } from '../withdrawal/useWithdrawalLimit'
import { useWithdrawalRequest } from '../withdrawal/useWithdrawalRequest'
import { recipientAmount } from '../withdrawal/withdrawalAmounts'
import { WithdrawalFigures } from '../withdrawal/WithdrawalFigures'

const texts = 'withdrawal-screen.fiat.sepa-form'

/** Money to a bank account in the user's own name, on either rail. */
export function FiatWithdrawalForm({ asset, gateway }: { asset: Asset; gateway: RailGateway }) {
  const { code } = asset
  const { type: rail, minAmountWithdrawal: minimum, withdrawDecimals } = gateway
  const { t } = useLocale()
  const { errorAlert } = useError()
  const { name, accountType } = useAuth().store

  const { fee, hasFeeFailed, retryFee } = useWithdrawalFee(code, rail)
  const { isLimitReached } = useWithdrawalLimit(code, {
    onError: (error) => errorAlert(withFiatErrorParams(error, rail), retryFee),
  })
  const { isSending, isUnsettled, review } = useWithdrawalRequest(fee, (error) =>
    errorAlert(withFiatErrorParams(error, rail)),
  )

  const form = useForm({
    initialValues: { amount: '', firstName: name ?? '', iban: '', accountNumber: '', sortCode: '' },
    initialErrors: withdrawalSepaInitialErrors(rail),
    schema: withdrawalSepaSchema(minimum ?? '0', code, rail),
    onSubmit: (values) => {
      if (fee === undefined) return
      const request = fiatWithdrawalRequest(values, { currency: code, rail, fee })
      keyboard.dismiss()
      walletWithdrawalInitiated({
        asset_type: 'fiat',
        amount: request.amount,
        network: rail,
        fee_estimate: fee,
      })
      review(request, { holder: values.firstName })
    },
  })
  const { amount, firstName, iban, accountNumber, sortCode } = form.values
  const cut = (value: string) => toDecimal(value, 'down').toDecimalPlaces(withdrawDecimals).toFixed()

  function takeWholeBalance() {
    // A bank takes no fractions of a cent, and the field takes none either.
    const whole = cut(asset.balance)
    if (whole !== '0' && !isLimitReached && !isSending) form.setValue('amount', whole)
  }

  const names = {
    amount: t(`${texts}.amount`),
    firstName: t(`${texts}.${accountType === 'corporate' ? 'beneficiary-name' : 'full-name'}`),
    iban: t(`${texts}.iban`),
    accountNumber: t('deposit-screen.payment-address.account_number-fps'),
    sortCode: t('deposit-screen.payment-address.sort_code'),
  }
  const submit = useValidatedSubmit(form, names)

  const isFilled = [amount, firstName, ...(rail === 'fps' ? [accountNumber, sortCode] : [iban])].every(
    Boolean,
  )
  const arriving = recipientAmount(amount, fee)

  return (
    <FormColumn
      button={
        <UiButton
          fullWidth
          disabled={!isFilled || isLimitReached || fee === undefined}
          loading={isSending || isUnsettled}
          onPress={submit}
          testID="withdraw-fiat-button-submit"
        >
          withdrawal-screen.buttons.withdraw
        </UiButton>
      }
    >
      <RecipientFields
        asset={code}
        rail={rail}
        account={form.values}
        onChange={form.setValues}
        disabled={isSending}
      />
      <UiInput disabled label={names.firstName} controlledValue={firstName} />
      <DecimalInput
        label={names.amount}
        currencyCode={code}
        decimalDigits={withdrawDecimals}
        inputProps={{ value: amount }}
        onChangeText={(text) => form.setValue('amount', text)}
        disabled={isSending || isLimitReached}
      />
      <WithdrawalFigures
        asset={asset}
        minimum={minimum}
        fee={fee}
        recipientGets={arriving && cut(arriving)}
        onPressBalance={takeWholeBalance}
        onRetryFee={hasFeeFailed ? retryFee : undefined}
      />
      <UiNotification type="info" message={t(`${texts}.info`)} />
    </FormColumn>
  )
}
