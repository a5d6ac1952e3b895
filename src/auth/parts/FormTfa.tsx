import { links } from '@/core/constants'
import { Trans } from '@/i18n/Trans'
import { useLocale } from '@/i18n/useLocale'
import { UiButton } from '@/ui/controls/UiButton'
import { UiLink } from '@/ui/controls/UiLink'
import { UiCodeInputInner } from '@/ui/inputs/UiCodeInputInner'
import { UiRow } from '@/ui/layout/UiRow'
import { UiText } from '@/ui/text/UiText'

import { useAuthenticatorCode } from './useAuthenticatorCode'

interface FormTfaProps<Result> {
  /** Sends the code; fails if it is refused. */
  dispatchAction: (code: string) => Promise<Result>
  /** Where to go on. A code that signs the user in leads on by itself. */
  success?: (result: Result) => void
  /** Leads to where the sign-in or the reset begins, once it has expired. */
  startOver?: () => void
  /** Texts, translated already. */
  title?: string
  description?: string
  /** Shows where to find help with a lost authenticator. */
  recovery?: boolean
}

/** Asks for the six digits of the authenticator app and sends them as soon as they are complete. */
export function FormTfa<Result>({
  dispatchAction,
  success,
  startOver,
  title,
  description,
  recovery = true,
}: FormTfaProps<Result>) {
  const { t } = useLocale()
  const { cells, button } = useAuthenticatorCode(
    t('tfa-form.fields.code'),
    async (code) => {
      const result = await dispatchAction(code)
      requestAnimationFrame(() => success?.(result))
    },
    startOver,
  )

  return (
    <UiRow column offset={24}>
      <UiRow column offset={12}>
        <UiText size={24} font="medium" center role="heading">
          {title ?? t('tfa-form.title')}
        </UiText>
        <UiText center>{description ?? t('tfa-form.description')}</UiText>
      </UiRow>
      <UiCodeInputInner {...cells} autoFocus testID="tfa-input-code" />
      {recovery && (
        <UiText center>
          <Trans
            t="tfa-form.forgot.text"
            components={{
              link: (text) => (
                <UiLink size={14} href={links.help.security} openInApp testID="tfa-link-forgot">
                  {text}
                </UiLink>
              ),
            }}
          />
        </UiText>
      )}
      <UiButton fullWidth {...button} testID="tfa-button-submit">
        tfa-form.buttons.submit
      </UiButton>
    </UiRow>
  )
}
