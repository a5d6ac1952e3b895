import { useRef } from 'react'

import { tfaErrors, tfaSchema } from '@/core/forms/accountSchemas'
import { useForm } from '@/core/forms/useForm'
import { useValidatedSubmit } from '@/ui/alerts/useValidatedSubmit'
import { useError } from '@/ui/feedback/useError'
import type { UiCodeInputRef } from '@/ui/inputs/UiCodeInputInner'

import { mustStartOver } from './mustStartOver'

/**
 * The properties of the cells for an authenticator code, which is sent at its sixth digit, and of their button.
 * `send` fails if the code is refused. `startOver` leads to where a sign-in or a reset begins, once it has expired.
 */
export function useAuthenticatorCode(
  label: string,
  send: (token: string) => Promise<void>,
  startOver?: () => void,
) {
  const { errorAlert } = useError()
  const input = useRef<UiCodeInputRef>(null)

  const form = useForm({
    initialValues: { token: '' },
    initialErrors: tfaErrors,
    schema: tfaSchema,
    submitsCast: true,
    onSubmit: async ({ token }) => {
      await send(token).catch(async (error: unknown) => {
        const isOver = startOver && (await mustStartOver(error))
        errorAlert(error, isOver ? startOver : () => input.current?.focus())
      })
      form.reset()
    },
  })
  const submit = useValidatedSubmit(form, { token: label })

  return {
    cells: {
      ref: input,
      codeType: 'totp' as const,
      value: form.values.token,
      disabled: form.isSubmitting,
      onChangeText: (digits: string) => form.setValue('token', digits),
      onCodeFilled: () => void form.submit(),
    },
    button: { disabled: !form.isValid, loading: form.isSubmitting, onPress: submit },
  }
}
