import { useState, useEffect, useEffectEvent } from 'react'

import { usePreventScreenCapture } from '@/auth/lock/usePreventScreenCapture'
import { usePageLoad } from '@/core/hooks/usePageLoad'
import { useAppDispatch } from '@/core/state'
import { useLocale } from '@/i18n/useLocale'
import { enableTfaAnalytics } from '@/integrations/analytics/taps'
import type { TotpSetupResponse } from '@/session/AccountAPI'
import { initializeTFA, enableTFA } from '@/session/authActions'
import { ScreenHeader } from '@/shell/stack/ScreenHeader'
import { PendingPage } from '@/ui/feedback/PendingPage'
import { UiNotification } from '@/ui/feedback/UiNotification'
import { useActionRunner } from '@/ui/feedback/useActionRunner'
import { useClipboard } from '@/ui/feedback/useClipboard'
import { Page } from '@/ui/layout/Page'
import { UiRow } from '@/ui/layout/UiRow'
import { UiText } from '@/ui/text/UiText'

import { TotpKey } from './TotpKey'
import { useTfaForm } from './useTfaForm'

export function SetupTfa({ onEnabled }: { onEnabled: () => void }) {
  const { t } = useLocale()
  const dispatch = useAppDispatch()
  const run = useActionRunner()
  const { clearSecureCopy } = useClipboard()
  // The secret lives here and nowhere else.
  const [setup, setSetup] = useState<TotpSetupResponse | null>(null)
  usePreventScreenCapture('tfa-setup')

  const load = usePageLoad(() => run(initializeTFA(), { callbacks: { success: setSetup } }))

  const leave = useEffectEvent(() => void clearSecureCopy())
  useEffect(() => () => leave(), [])

  const { codeInput, submitButton } = useTfaForm({
    texts: 'tfa.setup',
    send: async (token) => {
      await dispatch(enableTFA(token)).unwrap()
      await clearSecureCopy()
      enableTfaAnalytics()
      onEnabled()
    },
  })

  return (
    <>
      <ScreenHeader title="settings-screen.tfa.setup.title" />
      {setup ? (
        <Page testID="settings-tfa-setup-screen" action={submitButton}>
          <UiText tx="settings-screen.tfa.setup.intro" center />
          <TotpKey setup={setup} />
          <UiNotification type="warning" message={t('settings-screen.tfa.setup.warning')} />
          <UiRow column offset={16}>
            <UiText tx="settings-screen.tfa.setup.enter-code" center />
            {codeInput}
          </UiRow>
        </Page>
      ) : (
        <PendingPage {...load} />
      )}
    </>
  )
}
