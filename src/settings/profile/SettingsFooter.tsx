/*
 * Builds the end of the settings page: a log-out button, a version line and a link for deleting
 * the account. The link deletes nothing by itself; it shows a bottom sheet and logs the tap.
 */
import { LogoutButton } from '@/auth/parts/LogoutButton'
import { isProdEnv } from '@/core/config'
import { deviceInfo } from '@/device/deviceInfo'
import { useLocale } from '@/i18n/useLocale'
import { profileLogOutTap, profileDeleteAccountTap } from '@/integrations/analytics/taps'
import { UiLink } from '@/ui/controls/UiLink'
import { UiRow } from '@/ui/layout/UiRow'
import { useBottomSheet } from '@/ui/sheets/useBottomSheet'
import { UiText } from '@/ui/text/UiText'

/** The ways out of the account, and the app's version. */
export function SettingsFooter() {
  const { t } = useLocale()
  const { showBottomSheet } = useBottomSheet()
  const { appVersion, buildVersion } = deviceInfo
  // Outside production the build number follows the version: version 1.2.0 with build 45 reads
  // '1.2.0 (45)'. In production, or without a build number, nothing is added.
  const build = !isProdEnv && buildVersion ? ` (${buildVersion})` : ''

  function askToDelete() {
    showBottomSheet('deleteAccount')
    profileDeleteAccountTap()
  }

  return (
    <UiRow column offset={24} offsetLeft={8} offsetRight={8}>
      <LogoutButton fullWidth onPress={profileLogOutTap} testID="settings-button-logout" />
      <UiText color="textGray" center>{`${t('settings-screen.version')}: ${appVersion}${build}`}</UiText>
      <UiLink size={14} color="textError" center onPress={askToDelete} testID="settings-link-delete-account">
        settings-screen.delete-account.button
      </UiLink>
    </UiRow>
  )
}
