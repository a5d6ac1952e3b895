import { useAuthenticatorCode } from '@/auth/parts/useAuthenticatorCode'
import { useLocale } from '@/i18n/useLocale'
import { UiButton } from '@/ui/controls/UiButton'
import { UiCodeInputInner } from '@/ui/inputs/UiCodeInputInner'

interface TfaFormOptions {
  texts: 'tfa.setup' | 'tfa.disable'
  /** Fails if the code is refused. */
  send: (token: string) => Promise<void>
}

/** The cells for an authenticator code and their button, which stand apart on the page. */
export function useTfaForm({ texts, send }: TfaFormOptions) {
  const { t } = useLocale()
  const { cells, button } = useAuthenticatorCode(t(`settings-screen.${texts}.form.input-placeholder`), send)

  return {
    codeInput: <UiCodeInputInner {...cells} testID="settings-tfa-input-code" />,
    submitButton: (
      <UiButton fullWidth {...button} testID="settings-tfa-button-submit">
        {t(`settings-screen.${texts}.form.action`)}
      </UiButton>
    ),
  }
}
