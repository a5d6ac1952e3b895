import { useRef } from 'react'

import { links } from '@/core/constants'
import { tfaErrors, tfaSchema } from '@/core/forms/accountSchemas'
import { useForm } from '@/core/forms/useForm'
import { Trans } from '@/i18n/Trans'
import { useLocale } from '@/i18n/useLocale'
import { dismissAll } from '@/shell/navigation'
import { useCustomAlert } from '@/ui/alerts/useCustomAlert'
import { validateAlert } from '@/ui/alerts/validateAlert'
import { UiButton } from '@/ui/controls/UiButton'
import { UiLink } from '@/ui/controls/UiLink'
import { useError } from '@/ui/feedback/useError'
import { UiCodeInputInner, type UiCodeInputRef } from '@/ui/inputs/UiCodeInputInner'
import { UiRow } from '@/ui/layout/UiRow'
import { UiText } from '@/ui/text/UiText'

interface FormTfaProps<Result> {
  /** Sends the code; fails if it is refused. */
  dispatchAction: (code: string) => Promise<Result>
  /** Where to go on. A code that signs the user in leads on by itself. */
  success?: (result: Result) => void
  /** Texts, translated already. */
  title?: string
  description?: string
  /** Shows where to find help with a lost authenticator. */
  recovery?: boolean
  /** Closes all stacked screens after a success. */
  callDismissAll?: boolean
}

/** Asks for the six digits of the authenticator app and sends them as soon as they are complete. */
export function FormTfa<Result>({
  dispatchAction,
  success,
  title,
  description,
  recovery = true,
  callDismissAll = true,
}: FormTfaProps<Result>) {
  const { t } = useLocale()
  const { alert } = useCustomAlert()
  const { errorAlert } = useError()
  const input = useRef<UiCodeInputRef>(null)

  const form = useForm({
    initialValues: { token: '' },
    initialErrors: tfaErrors,
    schema: tfaSchema,
    onSubmit: async ({ token }) => {
      try {
        const result = await dispatchAction(token)
        if (callDismissAll) dismissAll()
        requestAnimationFrame(() => success?.(result))
      } catch (error) {
        errorAlert(error, () => input.current?.focus())
      }
      form.reset()
    },
  })

  function submit() {
    validateAlert({ form, names: { token: t('tfa-form.fields.code') }, alert })
    return form.submit()
  }

  return (
    <UiRow column offset={24}>
      <UiRow column offset={12}>
        <UiText size={24} font="medium" center role="heading">
          {title ?? t('tfa-form.title')}
        </UiText>
        <UiText center>{description ?? t('tfa-form.description')}</UiText>
      </UiRow>
      <UiCodeInputInner
        ref={input}
        value={form.values.token}
        onChangeText={(digits) => form.setValue('token', digits)}
        onCodeFilled={() => void form.submit()}
        codeType="totp"
        autoFocus
        disabled={form.isSubmitting}
        testID="tfa-input-code"
      />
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
      <UiButton
        fullWidth
        disabled={!form.isValid}
        loading={form.isSubmitting}
        onPress={submit}
        testID="tfa-button-submit"
      >
        tfa-form.buttons.submit
      </UiButton>
    </UiRow>
  )
}
