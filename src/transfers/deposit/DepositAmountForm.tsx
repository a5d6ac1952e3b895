/*
 * Takes the amount of a bank deposit, asks how the user stands with the payment partner and opens
 * the bank details with the answer. The rail has to be open first, and a feature flag decides
 * whether an amount is asked for at all. With the flag off a loader is shown and an effect goes on
 * with an empty amount as soon as the rail is open and the user is verified. Both ways meet in
 * openDetails, which also handles the failures.
 */
import { useEffect, useEffectEvent, useState } from 'react'

import { useMaintenanceEnd } from '@/core/api/useMaintenanceEnd'
import { amountInitialErrors, amountMinSchema } from '@/core/forms/transferSchemas'
import { useForm } from '@/core/forms/useForm'
import { useIsMounted } from '@/core/hooks/useIsMounted'
import { useWhenInFront } from '@/core/hooks/useWhenInFront'
import { useAppDispatch } from '@/core/state'
import { keyboard } from '@/device/keyboard'
import { useLocale } from '@/i18n/useLocale'
import { walletDepositEurAmountEntered } from '@/integrations/analytics/taps'
import { launchSumSub } from '@/session/launchSumSub'
import { useAuth } from '@/session/useAuth'
import { useFeatureFlags } from '@/session/useFeatureFlags'
import { navigateToBack, navigateToDepositDetails } from '@/shell/navigation'
import { useValidatedSubmit } from '@/ui/alerts/useValidatedSubmit'
import { Loading } from '@/ui/controls/Loading'
import { UiButton } from '@/ui/controls/UiButton'
import { UiNotification } from '@/ui/feedback/UiNotification'
import { useActionRunner } from '@/ui/feedback/useActionRunner'
import { useError } from '@/ui/feedback/useError'
import { DecimalInput } from '@/ui/inputs/DecimalInput'
import { type FiatPaymentType } from '@/wallet/data/assets/gateway'
import { checkingPossibilityPayment } from '@/wallet/data/finance/financeActions'

import { fetchRegistration, registrationFlags } from '../data/fiatRegistration'
import { FormColumn } from '../parts/FormColumn'

interface DepositAmountFormProps {
  paymentType: FiatPaymentType
  currencyCode: string
  currencyDecimalDigits: number
  minAmountDeposit: string
}

/** The step before the bank details. Where no amount is asked for, it goes on to them by itself. */
export function DepositAmountForm({
  paymentType,
  currencyCode,
  currencyDecimalDigits,
  minAmountDeposit,
}: DepositAmountFormProps) {
  const dispatch = useAppDispatch()
  const { t } = useLocale()
  const { errorAlert } = useError()
  const { isVerified } = useAuth()
  const { featureDepositFiatEnableAmountForm: asksAmount } = useFeatureFlags()
  const isMounted = useIsMounted()
  const whenInFront = useWhenInFront()
  const isOpen = useRailCheck(paymentType)

  // Any registration state leads on to the details, refusals included, because the flags travel in
  // the route and tell that screen what to show. A status that decides nothing arrives with all
  // four flags false. Only a thrown error keeps the user here.
  async function openDetails(amount: string) {
    try {
      const state = await fetchRegistration(dispatch)
      whenInFront(() => {
        navigateToDepositDetails(
          { paymentType, currencyCode, amount, ...registrationFlags(state) },
          !asksAmount,
        )
        // A refused driving licence is not logged as an entered amount, though the details still
        // open.
        if (currencyCode === 'eur' && state !== 'drivers-document-error')
          walletDepositEurAmountEntered(amount)
      })
    } catch (error) {
      // Once the form has been left, a late failure stays silent; otherwise closing the alert
      // leads back.
      if (isMounted()) errorAlert(error, () => whenInFront(navigateToBack))
    }
  }

  const form = useForm({
    initialValues: { amount: '' },
    initialErrors: amountInitialErrors,
    schema: amountMinSchema(minAmountDeposit, currencyCode),
    onSubmit: async ({ amount }) => {
      keyboard.dismiss()
      // An unverified user is sent to the identity check and the submit ends there. It returns
      // before the reset, so the typed amount is still in place for another press.
      if (!isVerified) {
        await launchSumSub(dispatch).catch(errorAlert)
        return
      }
      // openDetails catches its own errors, so the reset below runs after a failure as well as
      // after a success.
      await openDetails(amount)
      form.reset()
    },
  })
  const label = t('wallet-screen.amount-form.placeholder')
  const submit = useValidatedSubmit(form, { amount: label })

  // A single boolean as the dependency makes the effect fire when the last condition comes true,
  // not each time one of them changes.
  const skipsAmount = isOpen && !asksAmount && isVerified
  const skipAmount = useEffectEvent(() => void openDetails(''))
  useEffect(() => {
    if (skipsAmount) skipAmount()
  }, [skipsAmount])
  // The effect above does not run again while skipsAmount stays true, so the repeat after
  // maintenance has to be started here.
  useMaintenanceEnd(() => skipsAmount && openDetails(''))

  // With the flag off this loader is all the user sees, even while openDetails is at work.
  if (!isOpen || !asksAmount) return <Loading loaderSize={34} />

  return (
    <FormColumn
      button={
        <UiButton fullWidth disabled={!form.values.amount} loading={form.isSubmitting} onPress={submit}>
          wallet-screen.amount-form.button
        </UiButton>
      }
    >
      <DecimalInput
        label={label}
        currencyCode={currencyCode}
        decimalDigits={currencyDecimalDigits}
        inputProps={{ value: form.values.amount, autoFocus: true }}
        onChangeText={(amount) => form.setValue('amount', amount)}
        disabled={form.isSubmitting}
      />
      <UiNotification type="info" message={t('wallet-screen.amount-form.fee-info')} />
    </FormColumn>
  )
}

/** Whether the rail is open to the user. Only for SWIFT the server has to be asked. */
function useRailCheck(paymentType: FiatPaymentType): boolean {
  // Returns false until the check has succeeded, which holds back both the form and the automatic
  // step.
  const run = useActionRunner()
  const { errorAlert } = useError()
  const isMounted = useIsMounted()
  const whenInFront = useWhenInFront()
  // Every type but "swift" starts open, so check returns at once for it and no request is sent.
  const [isOpen, setIsOpen] = useState(paymentType !== 'swift')

  const check = useEffectEvent(() => {
    if (isOpen) return
    const fail = (error: unknown) => isMounted() && errorAlert(error, () => whenInFront(navigateToBack))
    // Null is the one answer that leaves the rail closed; the loader then stays behind the alert,
    // whose closing leads back.
    void run(checkingPossibilityPayment(paymentType), fail).then((answer) => setIsOpen(answer !== null))
  })
  useEffect(() => check(), [])

  return isOpen
}
