import type { FormState } from '@/core/forms/useForm'

import { useCustomAlert } from './useCustomAlert'
import { validateAlert } from './validateAlert'

/** What the button of a form does: sends it, or says why it cannot be sent. `names` are the labels of its fields. */
export function useValidatedSubmit(
  form: FormState & { submit: () => Promise<void> },
  names: Record<string, string>,
) {
  const { alert } = useCustomAlert()
  return () => {
    validateAlert({ form, names, alert })
    return form.submit()
  }
}
