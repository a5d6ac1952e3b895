/*
 * Renders the password change form and sends it. A submit passes validation, then goes through the
 * action runner to the server call, and ends in a success alert with an emptied form or in an
 * error alert. The two-factor setting in the store decides the schema, whether the code field is
 * shown and where the return key leads. One ref outlives the single attempt, so that a refusal
 * after a lost answer can be explained differently.
 */
import { useRef } from 'react'
import type { TextInputInstance } from 'react-native'

import { NewPasswordInput } from '@/auth/parts/NewPasswordInput'
import { isRefusal } from '@/core/api/isRefusal'
import { getError } from '@/core/errors'
import {
  changePasswordSchema,
  changePasswordInitialErrors,
  changePasswordTfaSchema,
} from '@/core/forms/accountSchemas'
import { useForm } from '@/core/forms/useForm'
import { useAppSelector } from '@/core/state'
import { keyboard } from '@/device/keyboard'
import { useLocale } from '@/i18n/useLocale'
import { changePasswordAnalytics } from '@/integrations/analytics/taps'
import { changePassword } from '@/session/authActions'
import { useCustomAlert } from '@/ui/alerts/useCustomAlert'
import { useValidatedSubmit } from '@/ui/alerts/useValidatedSubmit'
import { UiButton } from '@/ui/controls/UiButton'
import { useActionRunner } from '@/ui/feedback/useActionRunner'
import { useError } from '@/ui/feedback/useError'
import { UiInput } from '@/ui/inputs/UiInput'
import { Page } from '@/ui/layout/Page'
import { UiRow } from '@/ui/layout/UiRow'
import { UiText } from '@/ui/text/UiText'

import { useSuccessAlert } from '../parts/useSuccessAlert'

export function ChangePasswordScreen() {
  const { t } = useLocale()
  const run = useActionRunner()
  const { alert } = useCustomAlert()
  const { errorAlert } = useError()
  const successAlert = useSuccessAlert()
  // Only 'totp' asks for a code; any other value hides the field, picks the schema without it and
  // keeps the token out of the request.
  const withTfa = useAppSelector((state) => state.authStore.tfa === 'totp')
  /** The current password of an attempt without an answer: it may have been changed since. */
  const unanswered = useRef<string>(undefined)
  const newPasswordField = useRef<TextInputInstance>(null)
  const tokenField = useRef<TextInputInstance>(null)

  const form = useForm({
    initialValues: { current_password: '', new_password: '', token: '' },
    initialErrors: changePasswordInitialErrors,
    schema: withTfa ? changePasswordTfaSchema : changePasswordSchema,
    submitsCast: true,
    // The token is split off so that it travels only when two-factor is on and a code was typed.
    // Otherwise the request holds just current_password and new_password, without an empty token.
    onSubmit: async ({ token, ...passwords }) => {
      const change = withTfa && token ? { ...passwords, token } : passwords
      keyboard.dismiss()
      const changed = await run(changePassword(change), (error) => {
        // An error that is no refusal leaves open whether the server made the change, so the
        // password is remembered. Say 'A' is sent and the answer is lost: a retry with 'A' that
        // fails with invalid_credentials_password gets the maybe-changed text, as 'A' may no
        // longer be valid. A retry with 'C' does not match and gets the plain error.
        if (!isRefusal(error)) unanswered.current = passwords.current_password
        const mayBeDone = unanswered.current === passwords.current_password
        if (mayBeDone && getError(error).is('invalid_credentials_password')) {
          alert('', t('settings-screen.change-password.maybe-changed'))
        } else errorAlert(error)
      })
      // A null result ends the handler here, so the typed values stay in the form for another try
      // and no success is reported.
      if (changed === null) return
      changePasswordAnalytics()
      successAlert('change-password')
      form.reset()
    },
  })

  const labels = {
    current_password: t('settings-screen.change-password.current-password'),
    new_password: t('settings-screen.change-password.new-password'),
    token: t('settings-screen.change-password.tfa'),
  }

  // Both the button and the return key of the last field go through this one function. It gets the
  // same labels the inputs show.
  const submit = useValidatedSubmit(form, labels)

  return (
    <Page
      testID="settings-change-password-screen"
      action={
        <UiButton
          fullWidth
          loading={form.isSubmitting}
          onPress={submit}
          testID="change-password-button-submit"
        >
          settings-screen.change-password.action
        </UiButton>
      }
    >
      <UiRow column offset={12}>
        <UiText tx="settings-screen.change-password.title" size={24} font="medium" center role="heading" />
        <UiText tx="settings-screen.change-password.description" center />
      </UiRow>
      <UiRow column offset={12}>
        <UiInput
          label={labels.current_password}
          disabled={form.isSubmitting}
          onChangeText={(text) => form.setValue('current_password', text)}
          inputProps={{
            value: form.values.current_password,
            autoFocus: true,
            secureTextEntry: true,
            autoCapitalize: 'none',
            autoComplete: 'current-password',
            textContentType: 'password',
            returnKeyType: 'next',
            submitBehavior: 'submit',
            // The submitBehavior 'submit' keeps the field from blurring on return, so focus moves
            // straight to the next field.
            onSubmitEditing: () => newPasswordField.current?.focus(),
          }}
          testID="change-password-input-current"
        />
        <NewPasswordInput
          label={labels.new_password}
          value={form.values.new_password}
          disabled={form.isSubmitting}
          onChangeText={(text) => form.setValue('new_password', text)}
          onSubmitEditing={() => (withTfa ? tokenField.current?.focus() : void submit())}
          inputProps={{
            ref: newPasswordField,
            returnKeyType: withTfa ? 'next' : 'done',
            submitBehavior: 'submit',
          }}
          testID="change-password-input-new"
        />
        {withTfa && (
          <UiInput
            label={labels.token}
            disabled={form.isSubmitting}
            onChangeText={(text) => form.setValue('token', text)}
            inputProps={{
              ref: tokenField,
              value: form.values.token,
              autoCapitalize: 'none',
              autoComplete: '2fa-app-otp',
              textContentType: 'oneTimeCode',
              returnKeyType: 'done',
              onSubmitEditing: () => void submit(),
            }}
            testID="change-password-input-token"
          />
        )}
      </UiRow>
    </Page>
  )
}
