/*
 * Takes the new address in an e-mail change and requests the change. The validated address goes to
 * changeEmail; once that has gone through, the tap is reported and the confirmation screen is
 * opened. That screen gets no address from here: it reads the pending one from the store.
 */
import { EmailInput } from '@/auth/parts/EmailInput'
import { uncovered } from '@/core/cover'
import { changeEmailSchema, changeEmailInitialErrors } from '@/core/forms/accountSchemas'
import { useForm } from '@/core/forms/useForm'
import { useWhenInFront } from '@/core/hooks/useWhenInFront'
import { keyboard } from '@/device/keyboard'
import { useLocale } from '@/i18n/useLocale'
import { changeEmailRequestAnalytics } from '@/integrations/analytics/taps'
import { changeEmail } from '@/session/authActions'
import { navigateToSettingsChangeEmailConfirm } from '@/shell/navigation'
import { useValidatedSubmit } from '@/ui/alerts/useValidatedSubmit'
import { UiButton } from '@/ui/controls/UiButton'
import { useActionRunner } from '@/ui/feedback/useActionRunner'
import { Page } from '@/ui/layout/Page'
import { UiRow } from '@/ui/layout/UiRow'
import { UiText } from '@/ui/text/UiText'

import { CurrentEmail } from './CurrentEmail'

export function ChangeEmailScreen() {
  const { t } = useLocale()
  const run = useActionRunner()
  const whenInFront = useWhenInFront()
  const label = t('settings-screen.change-email.enter-email.field')

  const form = useForm({
    initialValues: { email: '' },
    initialErrors: changeEmailInitialErrors,
    schema: changeEmailSchema,
    submitsCast: true,
    onSubmit: async ({ email }) => {
      keyboard.dismiss()
      // A null from run ends the submit here: nothing is reported, the user stays on this page,
      // and the typed address is kept for another try.
      if ((await run(changeEmail({ email }))) === null) return
      changeEmailRequestAnalytics()
      // Behind the lock its field would bring the keyboard up.
      if (await uncovered()) whenInFront(navigateToSettingsChangeEmailConfirm)
      // Runs also when the navigation was skipped, so an address already accepted does not wait in
      // the field.
      form.reset()
    },
  })
  // Guards both ways to submit: with an empty field the button is disabled and the keyboard's done
  // key does nothing. It tests for emptiness alone, so a single space counts as filled and is left
  // to the schema to judge. During a submit the button is not disabled but shows its loading
  // state.
  const filled = form.values.email !== ''

  const submit = useValidatedSubmit(form, { email: label })

  return (
    <Page
      testID="settings-change-email-screen"
      action={
        <UiButton
          fullWidth
          disabled={!filled && !form.isSubmitting}
          loading={form.isSubmitting}
          onPress={submit}
          testID="change-email-button-submit"
        >
          settings-screen.change-email.enter-email.action
        </UiButton>
      }
    >
      <UiRow column offset={12}>
        <CurrentEmail size={24} />
        <UiText tx="settings-screen.change-email.enter-email.description" center />
      </UiRow>
      <EmailInput
        label={label}
        value={form.values.email}
        disabled={form.isSubmitting}
        onChangeText={(text) => form.setValue('email', text)}
        onSubmitEditing={() => filled && void submit()}
        inputProps={{ autoFocus: true, returnKeyType: 'done', textContentType: 'emailAddress' }}
        testID="change-email-input-email"
      />
    </Page>
  )
}
