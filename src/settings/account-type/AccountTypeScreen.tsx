import { useAppDispatch, useAppSelector } from '@/core/state'
import { useLocale } from '@/i18n/useLocale'
import { logDefaultEventAnalytics } from '@/integrations/analytics/taps'
import { events } from '@/integrations/analytics/vocabulary'
import { intercomDisplayMessenger } from '@/integrations/support-chat/intercom'
import { UiButton } from '@/ui/controls/UiButton'
import { useError } from '@/ui/feedback/useError'
import { Page } from '@/ui/layout/Page'
import { UiText } from '@/ui/text/UiText'
import { paddingHorizontal12 } from '@/ui/theme/tokens'

export function AccountTypeScreen() {
  const { t } = useLocale()
  const dispatch = useAppDispatch()
  const { errorAlert } = useError()
  const accountType = useAppSelector((state) => state.authStore.accountType)

  function contactSupport() {
    logDefaultEventAnalytics(events.liveChat, 'settings-account-type')
    return intercomDisplayMessenger(dispatch).catch(errorAlert)
  }

  return (
    <Page
      testID="settings-account-type-screen"
      style={{ gap: 12 }}
      action={
        <UiButton type="secondary" fullWidth onPress={contactSupport}>
          settings-screen.account-type.action
        </UiButton>
      }
    >
      <UiText size={24} font="medium" center>
        {accountType ? t(`settings-screen.account-type.types.${accountType}`) : ''}
      </UiText>
      <UiText tx="settings-screen.account-type.description" center style={paddingHorizontal12} />
    </Page>
  )
}
