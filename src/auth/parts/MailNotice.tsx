import type { MessageKey } from '@/i18n/i18n'
import { useLocale } from '@/i18n/useLocale'
import { AmpBlockView } from '@/integrations/analytics/AmpBlockView'
import { UiRow } from '@/ui/layout/UiRow'
import { UiText } from '@/ui/text/UiText'

interface MailNoticeProps {
  title: MessageKey
  /** Translated already, up to where the address begins */
  text: string
  email: string | undefined
}

/** The head of a screen that waits for a mail to be read. */
export function MailNotice({ title, text, email }: MailNoticeProps) {
  const { t } = useLocale()
  return (
    <UiRow column offset={12}>
      <UiText size={24} font="medium" center role="heading">
        {/* "E-Mail" stays on one line. */}
        {t(title).replace('E-', 'E-\u2060')}
      </UiText>
      <AmpBlockView>
        <UiText center>
          {text}
          <UiText font="medium">{email}</UiText>
        </UiText>
      </AmpBlockView>
    </UiRow>
  )
}
