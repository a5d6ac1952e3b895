import { useRef } from 'react'

import { emailConfirmationSchema } from '@/core/forms/transferSchemas'
import { useForm } from '@/core/forms/useForm'
import { requiredErrors } from '@/core/forms/validation'
import { useWhenInFront } from '@/core/hooks/useWhenInFront'
import { useAppDispatch } from '@/core/state'
import { useLocale } from '@/i18n/useLocale'
import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import { useAuth } from '@/session/useAuth'
import { UiButton } from '@/ui/controls/UiButton'
import { useError } from '@/ui/feedback/useError'
import { UiCodeInputInner, type UiCodeInputRef } from '@/ui/inputs/UiCodeInputInner'
import { UiRow } from '@/ui/layout/UiRow'
import { UiText } from '@/ui/text/UiText'
import { emailConfirmationWithdrawalRequest } from '@/wallet/data/finance/financeActions'
import { recheckBalances } from '@/wallet/data/finance/recheckBalances'

import { BEING_PREPARED } from './refusals'
import { wasAccepted } from './wasAccepted'

interface FormEmailConfirmationProps {
  paymentId: string
  onSuccess: () => void
  /** Once the user has read of a failure. */
  onErrorClick: (error: unknown) => void
}

/** Asks for the six digits of the withdrawal's mail and sends them as soon as they are complete. */
export function FormEmailConfirmation({ paymentId, onSuccess, onErrorClick }: FormEmailConfirmationProps) {
  const dispatch = useAppDispatch()
  const { t } = useLocale()
  const { errorAlert } = useError()
  const { email } = useAuth().store
  const whenInFront = useWhenInFront()
  const input = useRef<UiCodeInputRef>(null)

  const form = useForm({
    initialValues: { code: '' },
    initialErrors: requiredErrors('code'),
    schema: emailConfirmationSchema,
    onSubmit: async ({ code }) => {
      const outcome = await dispatch(
        emailConfirmationWithdrawalRequest({ payment_id: paymentId, email_token: code }),
      )
      if (
        emailConfirmationWithdrawalRequest.fulfilled.match(outcome) ||
        outcome.payload?.is(BEING_PREPARED) ||
        (await wasAccepted(dispatch, paymentId, outcome.payload))
      ) {
        onSuccess()
      } else {
        recheckBalances(dispatch, outcome.payload)
        errorAlert(outcome.payload, () => {
          whenInFront(() => onErrorClick(outcome.payload))
          input.current?.focus()
        })
      }
      form.reset()
    },
  })

  return (
    <UiRow column offset={24}>
      <UiRow column offset={12}>
        <UiText tx="email-confirmation.title" size={24} font="medium" center role="heading" />
        <AmpBlockView>
          <UiText center>
            {t('email-confirmation.description')} <UiText font="medium">{email}</UiText>
          </UiText>
        </AmpBlockView>
      </UiRow>
      <UiCodeInputInner
        ref={input}
        value={form.values.code}
        onChangeText={(digits) => form.setValue('code', digits)}
        onCodeFilled={() => void form.submit()}
        autoFocus
        disabled={form.isSubmitting}
        testID="email-confirmation-input-code"
      />
      <UiButton
        fullWidth
        disabled={!form.isValid}
        loading={form.isSubmitting}
        onPress={form.submit}
        testID="email-confirmation-button-submit"
      >
        email-confirmation.form.button
      </UiButton>
    </UiRow>
  )
}
