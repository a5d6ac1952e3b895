import { useRef } from 'react'
import type { TextInputInstance } from 'react-native'

import { resetPasswordEmailSchema } from '@/core/forms/accountSchemas'
import { useForm } from '@/core/forms/useForm'
import { useWhenInFront } from '@/core/hooks/useWhenInFront'
import { useLocale } from '@/i18n/useLocale'
import { logFormSubmitted } from '@/integrations/analytics/log'
import { screenNames } from '@/integrations/analytics/vocabulary'
import { passwordReset } from '@/session/authActions'
import { BackButton } from '@/shell/headers/BackButton'
import { navigateToResetPasswordSentToEmail, navigateToSignIn } from '@/shell/navigation'
import { useValidatedSubmit } from '@/ui/alerts/useValidatedSubmit'
import { UiButton } from '@/ui/controls/UiButton'
import { useActionRunner } from '@/ui/feedback/useActionRunner'
import { useError } from '@/ui/feedback/useError'
import { UiRow } from '@/ui/layout/UiRow'
import { UiText } from '@/ui/text/UiText'

import { EmailInput } from '../parts/EmailInput'
import { SignedOutScreen } from '../parts/SignedOutScreen'

export function RequestLinkForm() {
  const { t } = useLocale()
  const run = useActionRunner()
  const { errorAlert } = useError()
  const whenInFront = useWhenInFront()
  const field = useRef<TextInputInstance>(null)
  const label = t('reset-password-screen.email-form.fields.email')

  const form = useForm({
    initialValues: { email: '' },
    schema: resetPasswordEmailSchema,
    submitsCast: true,
    onSubmit: async ({ email }) => {
      const sent = await run(passwordReset(email), (error) =>
        whenInFront(() => errorAlert(error, () => field.current?.focus())),
      )
      if (sent !== null) {
        logFormSubmitted(screenNames.forgotPassword, 'email', true)
        whenInFront(() => navigateToResetPasswordSentToEmail({ email }, true))
      }
      form.reset()
    },
  })
  const { email } = form.values

  const submit = useValidatedSubmit(form, { email: label })

  return (
    <SignedOutScreen
      leftContainer={<BackButton onPress={() => navigateToSignIn({ dismiss: true })} />}
      testID="reset-password-screen"
    >
      <UiRow column offset={12}>
        <UiText tx="reset-password-screen.title" size={24} font="medium" center role="heading" />
        <UiText tx="reset-password-screen.email-form.description" center />
      </UiRow>
      <EmailInput
        label={label}
        value={email}
        disabled={form.isSubmitting}
        onChangeText={(text) => form.setValue('email', text)}
        onSubmitEditing={() => email !== '' && void submit()}
        inputProps={{ ref: field, autoFocus: true }}
        testID="reset-password-input-email"
      />
      <UiButton
        fullWidth
        loading={form.isSubmitting}
        disabled={!form.isSubmitting && email === ''}
        onPress={submit}
        testID="reset-password-button-submit"
      >
        reset-password-screen.email-form.buttons.submit
      </UiButton>
    </SignedOutScreen>
  )
}
