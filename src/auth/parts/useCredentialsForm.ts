import { useState } from 'react'

import { useForm } from '@/core/forms/useForm'
import type { FormSchema, ValidationErrors } from '@/core/forms/validation'
import { keyboard } from '@/device/keyboard'
import { useLocale } from '@/i18n/useLocale'
import { useValidatedSubmit } from '@/ui/alerts/useValidatedSubmit'

import { useCaptcha } from '../captcha/useCaptcha'

export interface Credentials {
  email: string
  password: string
}

interface CredentialsFormOptions {
  initialErrors: ValidationErrors
  schema: FormSchema
  /** Sends the trimmed texts, with a captcha's token where the server wants one. */
  send: (credentials: Credentials, captchaToken: string | null) => Promise<void>
}

/** What signing in and signing up share: two fields, a captcha on demand, and social buttons that exclude them. */
export function useCredentialsForm({ initialErrors, schema, send }: CredentialsFormOptions) {
  const { t } = useLocale()
  const [socialLoading, setSocialLoading] = useState(false)

  const form = useForm<Credentials>({
    initialValues: { email: '', password: '' },
    initialErrors,
    schema,
    submitsCast: true,
    onSubmit: async (credentials) => {
      const { send: mayBeSent, captchaToken } = captcha.takeToken()
      if (!mayBeSent) return
      keyboard.dismiss()
      await send(credentials, captchaToken)
    },
  })
  const captcha = useCaptcha(form.submit)

  const labels = { email: t('sign-up-screen.fields.email'), password: t('sign-up-screen.fields.password') }
  const filled = form.values.email !== '' && form.values.password !== ''

  const submit = useValidatedSubmit(form, labels)

  return {
    form,
    captcha,
    labels,
    /** Neither field can be changed meanwhile. */
    busy: form.isSubmitting || socialLoading,
    submitFilled: () => filled && void submit(),
    submitButton: {
      loading: form.isSubmitting,
      disabled: socialLoading || (!form.isSubmitting && !filled),
      onPress: submit,
    },
    socialButtons: { disabled: form.isSubmitting, onLoadingChange: setSocialLoading },
  }
}
