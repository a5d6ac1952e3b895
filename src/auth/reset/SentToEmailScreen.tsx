import { useLocalSearchParams } from 'expo-router'

import { routeEmail } from '@/core/links/routeText'
import { Trans } from '@/i18n/Trans'
import { useLocale } from '@/i18n/useLocale'
import { forgotPasswordResendEmailTap } from '@/integrations/analytics/taps'
import { passwordReset } from '@/session/authActions'
import { useRouteIncomplete, useRoutePublicScreenProtection } from '@/shell/guards'
import { BackButton } from '@/shell/headers/BackButton'
import { UiLink } from '@/ui/controls/UiLink'
import { useActionRunner } from '@/ui/feedback/useActionRunner'
import { UiText } from '@/ui/text/UiText'

import { ResendMail } from '../activation/ResendMail'
import { MailNotice } from '../parts/MailNotice'
import { SignedOutScreen } from '../parts/SignedOutScreen'

export function SentToEmailScreen() {
  useRoutePublicScreenProtection()
  const email = routeEmail(useLocalSearchParams().email)
  useRouteIncomplete(!email)
  const { t } = useLocale()
  const run = useActionRunner()

  async function resend() {
    forgotPasswordResendEmailTap()
    if (email) await run(passwordReset(email))
    return true
  }

  return (
    <SignedOutScreen
      leftContainer={<BackButton href="/reset-password" />}
      testID="reset-password-sent-screen"
    >
      <MailNotice
        title="reset-password-screen.title"
        text={t('reset-password-screen.sent-link.description')}
        email={email}
      />
      <ResendMail countdown="reset-password-screen.sent-link.resend.resend-code-timer" send={resend}>
        {(press) => (
          <UiText center>
            <Trans
              t="reset-password-screen.sent-link.resend.text"
              components={{
                link: (text) => (
                  <UiLink size={14} onPress={press} testID="reset-password-sent-link-resend">
                    {text}
                  </UiLink>
                ),
              }}
            />
          </UiText>
        )}
      </ResendMail>
    </SignedOutScreen>
  )
}
