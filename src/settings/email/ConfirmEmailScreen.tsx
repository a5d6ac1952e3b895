/*
 * Collects the codes that confirm an e-mail change: one for the current address, one for the new
 * address and, with two-factor authentication on, one from the app. The outer component checks
 * that a change is pending; the inner one draws the fields over useConfirmEmailForm, which sends
 * them and leads out of the flow. Both addresses are kept from the first render, so the hints hold
 * still while the store changes.
 */
import { useState, useEffect } from 'react'

import { useAppDispatch, useAppSelector } from '@/core/state'
import { Trans } from '@/i18n/Trans'
import { useLocale } from '@/i18n/useLocale'
import { intercomDisplayHelpCenter } from '@/integrations/support-chat/intercom'
import { navigateToSettingsChangeEmail } from '@/shell/navigation'
import { useValidatedSubmit } from '@/ui/alerts/useValidatedSubmit'
import { UiButton } from '@/ui/controls/UiButton'
import { UiLink } from '@/ui/controls/UiLink'
import { CodeField } from '@/ui/inputs/CodeField'
import { Page } from '@/ui/layout/Page'

import { useConfirmEmailForm } from './useConfirmEmailForm'

export function ConfirmEmailScreen() {
  // Read once: when the change ends, the flow itself says where the user goes on.
  const [newEmail] = useState(useAppSelector((state) => state.authStore.pendingChangeEmail))

  // Without a pending address there is nothing to confirm, so the start of the flow takes this
  // screen's place and going back does not return to an empty page. newEmail keeps its first
  // value, so clearing the pending address later does not trigger this.
  useEffect(() => {
    if (!newEmail) navigateToSettingsChangeEmail({ replace: true })
  }, [newEmail])

  return newEmail ? <ConfirmEmailForm newEmail={newEmail} /> : null
}

function ConfirmEmailForm({ newEmail }: { newEmail: string }) {
  const { t } = useLocale()
  const dispatch = useAppDispatch()
  // The former address, also once the account has the new one.
  const [currentEmail] = useState(useAppSelector((state) => state.authStore.email))
  const { form, withTfa } = useConfirmEmailForm()

  // The keys are the names of the form's values, so one name finds both label and value. The same
  // texts go to useValidatedSubmit. The token has its label here even when its field is not drawn.
  const labels = {
    previous_email_code: t('settings-screen.change-email.confirm.current-code'),
    new_email_code: t('settings-screen.change-email.confirm.new-code'),
    token: t('settings-screen.change-email.confirm.tfa'),
  }
  // Gives a code field the props that depend on its name: for 'token' these are labels.token,
  // form.values.token and a handler that writes back to token. Spreading them keeps each field
  // tied to a single form value.
  const field = (name: keyof typeof labels) => ({
    label: labels[name],
    value: form.values[name],
    onChange: (digits: string) => form.setValue(name, digits),
    disabled: form.isSubmitting,
  })

  const submit = useValidatedSubmit(form, labels)

  const helpLink = (text: string) => (
    <UiLink size={12} onPress={() => intercomDisplayHelpCenter(dispatch)}>
      {text}
    </UiLink>
  )

  return (
    <Page
      testID="settings-confirm-email-screen"
      style={{ gap: 16 }}
      action={
        <UiButton fullWidth loading={form.isSubmitting} onPress={submit} testID="confirm-email-button-submit">
          settings-screen.change-email.confirm.action
        </UiButton>
      }
    >
      <CodeField
        {...field('previous_email_code')}
        autoFocus
        autoComplete="email-otp"
        hint={t('settings-screen.change-email.confirm.current-code-hint', { email: currentEmail ?? '' })}
        testID="confirm-email-input-current"
      />
      <CodeField
        {...field('new_email_code')}
        autoComplete="email-otp"
        hint={t('settings-screen.change-email.confirm.new-code-hint', { email: newEmail })}
        testID="confirm-email-input-new"
      />
      {withTfa && (
        <CodeField
          {...field('token')}
          autoComplete="2fa-app-otp"
          hint={<Trans t="settings-screen.change-email.confirm.tfa-hint" components={{ link: helpLink }} />}
          testID="confirm-email-input-token"
        />
      )}
    </Page>
  )
}
