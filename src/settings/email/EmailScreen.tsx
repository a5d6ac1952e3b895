/*
 * Opens the way to an e-mail change: it shows the present address, explains the change, warns
 * about withdrawals and has a button that starts the flow. Nothing is sent to the account from
 * here. The tap is reported first, then the next screen opens, and the new address is asked for
 * there.
 */
import { useLocale } from '@/i18n/useLocale'
import { settingsEmailChangeEmailTap } from '@/integrations/analytics/taps'
import { navigateToSettingsChangeEmail } from '@/shell/navigation'
import { UiButton } from '@/ui/controls/UiButton'
import { UiNotification } from '@/ui/feedback/UiNotification'
import { Page } from '@/ui/layout/Page'
import { UiRow } from '@/ui/layout/UiRow'
import { UiText } from '@/ui/text/UiText'

import { CurrentEmail } from './CurrentEmail'

export function EmailScreen() {
  const { t } = useLocale()

  function startChange() {
    settingsEmailChangeEmailTap()
    navigateToSettingsChangeEmail()
  }

  return (
    <Page
      testID="settings-email-screen"
      action={
        <UiButton fullWidth onPress={startChange} testID="email-button-change">
          settings-screen.change-email.intro.action
        </UiButton>
      }
    >
      <UiRow column offset={12}>
        <CurrentEmail size={20} />
        <UiText tx="settings-screen.change-email.intro.description" center />
      </UiRow>
      <UiNotification type="warning" message={t('settings-screen.change-email.intro.warning-withdrawals')} />
    </Page>
  )
}
