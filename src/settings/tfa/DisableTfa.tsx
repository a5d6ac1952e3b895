import { useAppDispatch } from '@/core/state'
import { useLocale } from '@/i18n/useLocale'
import { disableTfaAnalytics } from '@/integrations/analytics/taps'
import { disableTFA } from '@/session/authActions'
import { ScreenHeader } from '@/shell/stack/ScreenHeader'
import { UiNotification } from '@/ui/feedback/UiNotification'
import { Page } from '@/ui/layout/Page'
import { UiText } from '@/ui/text/UiText'

import { useTfaForm } from './useTfaForm'

export function DisableTfa({ onDisabled }: { onDisabled: () => void }) {
  const { t } = useLocale()
  const dispatch = useAppDispatch()

  const { codeInput, submitButton } = useTfaForm({
    texts: 'tfa.disable',
    send: async (token) => {
      await dispatch(disableTFA(token)).unwrap()
      disableTfaAnalytics()
      onDisabled()
    },
  })

  return (
    <Page testID="settings-tfa-disable-screen" action={submitButton}>
      <ScreenHeader title="settings-screen.tfa.disable.title" />
      <UiText tx="settings-screen.tfa.disable.description" color="textGray" center />
      {codeInput}
      <UiNotification type="warning" message={t('settings-screen.tfa.disable.info')} />
    </Page>
  )
}
