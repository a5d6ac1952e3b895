import { useRef } from 'react'
import type { TextInputInstance } from 'react-native'

import { getError } from '@/core/errors'
import { resetPasswordSchema } from '@/core/forms/accountSchemas'
import { useForm } from '@/core/forms/useForm'
import { useWhenInFront } from '@/core/hooks/useWhenInFront'
import { useLocale } from '@/i18n/useLocale'
import { forgotPasswordNewPasswordFormSubmit } from '@/integrations/analytics/taps'
import { setNewPassword } from '@/session/authActions'
import { navigateToResetPassword, navigateToResetPasswordSuccess, navigateToSignIn } from '@/shell/navigation'
import { useCustomAlert } from '@/ui/alerts/useCustomAlert'
import { useValidatedSubmit } from '@/ui/alerts/useValidatedSubmit'
import { UiButton } from '@/ui/controls/UiButton'
import { useActionRunner } from '@/ui/feedback/useActionRunner'
import { useError } from '@/ui/feedback/useError'
import { UiRow } from '@/ui/layout/UiRow'
import { UiText } from '@/ui/text/UiText'

import { NewPasswordInput } from '../parts/NewPasswordInput'
import { SignedOutScreen } from '../parts/SignedOutScreen'

export function FormSetupPassword() {
  const { t } = useLocale()
  const run = useActionRunner()
  const { errorAlert } = useError()
  const { alert } = useCustomAlert()
  const whenInFront = useWhenInFront()
  const field = useRef<TextInputInstance>(null)
  const label = t('reset-password-screen.new-password-form.fields.password')

  /** The link may also be used up, by an attempt whose answer was lost: then the new password lets its user in. */
  function sayExpired(error: unknown) {
    const logIn = () => whenInFront(() => navigateToSignIn({ dismiss: true }))
    const askForLink = () => whenInFront(() => navigateToResetPassword({}, true))
    alert('', getError(error).get('message') ?? '', [
      { text: t('reset-password-screen.success.button'), onPress: logIn },
      { text: t('alert.ok'), style: 'cancel', onPress: askForLink },
    ])
  }

  const form = useForm({
    initialValues: { password: '' },
    schema: resetPasswordSchema,
    submitsCast: true,
    onSubmit: async ({ password }) => {
      forgotPasswordNewPasswordFormSubmit()
      const changed = await run(setNewPassword(password), (error) => {
        const isExpired = getError(error).is('password_rest_process_expired')
        whenInFront(() => (isExpired ? sayExpired(error) : errorAlert(error, () => field.current?.focus())))
      })
      if (changed !== null) whenInFront(() => navigateToResetPasswordSuccess(true))
      form.reset()
    },
  })
  const { password } = form.values

  const submit = useValidatedSubmit(form, { password: label })

  return (
    <SignedOutScreen withoutHeader testID="reset-password-screen">
      <UiRow column offset={12}>
        <UiText tx="reset-password-screen.title" size={24} font="medium" center role="heading" />
        <UiText tx="reset-password-screen.new-password-form.description" center />
      </UiRow>
      <NewPasswordInput
        label={label}
        value={password}
        disabled={form.isSubmitting}
        onChangeText={(text) => form.setValue('password', text)}
        onSubmitEditing={() => password !== '' && void submit()}
        inputProps={{ ref: field, autoFocus: true }}
        testID="setup-password-input-password"
      />
      <UiButton
        fullWidth
        loading={form.isSubmitting}
        disabled={!form.isSubmitting && password === ''}
        onPress={submit}
        testID="setup-password-button-submit"
      >
        reset-password-screen.email-form.buttons.submit
      </UiButton>
    </SignedOutScreen>
  )
}
