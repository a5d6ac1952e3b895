import { useRef } from 'react'

import { tfaErrors, tfaSchema } from '@/core/forms/accountSchemas'
import { useForm } from '@/core/forms/useForm'
import { useLocale } from '@/i18n/useLocale'
import { useCustomAlert } from '@/ui/alerts/useCustomAlert'
import { validateAlert } from '@/ui/alerts/validateAlert'
import { UiButton } from '@/ui/controls/UiButton'
import { useError } from '@/ui/feedback/useError'
import { UiCodeInputInner, type UiCodeInputRef } from '@/ui/inputs/UiCodeInputInner'

interface TfaFormOptions {
  texts: 'tfa.setup' | 'tfa.disable'
  /** Fails if the code is refused. */
  send: (token: string) => Promise<void>
}

/** The cells for an authenticator code, which is sent at its sixth digit, and the button that belongs to them. */
export function useTfaForm({ texts, send }: TfaFormOptions) {
  const { t } = useLocale()
  const { alert } = useCustomAlert()
  const { errorAlert } = useError()
  const input = useRef<UiCodeInputRef>(null)

  const form = useForm({
    initialValues: { token: '' },
    initialErrors: tfaErrors,
    schema: tfaSchema,
    submitsCast: true,
    onSubmit: async ({ token }) => {
      await send(token).catch((error: unknown) => errorAlert(error, () => input.current?.focus()))
      form.reset()
    },
  })

  function submit() {
    validateAlert({ form, names: { token: t(`settings-screen.${texts}.form.input-placeholder`) }, alert })
    return form.submit()
  }

  return {
    codeInput: (
      <UiCodeInputInner
        ref={input}
        codeType="totp"
        value={form.values.token}
        disabled={form.isSubmitting}
        onChangeText={(digits) => form.setValue('token', digits)}
        onCodeFilled={() => void form.submit()}
        testID="settings-tfa-input-code"
      />
    ),
    submitButton: (
      <UiButton
        fullWidth
        disabled={!form.isValid}
        loading={form.isSubmitting}
        onPress={submit}
        testID="settings-tfa-button-submit"
      >
        {t(`settings-screen.${texts}.form.action`)}
      </UiButton>
    ),
  }
}
