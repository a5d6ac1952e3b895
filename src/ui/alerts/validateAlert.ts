import type { FormState } from '@/core/forms/useForm'
import { i18n } from '@/i18n/i18n'
import { validationText } from '@/ui/feedback/validationText'

import type { useCustomAlert } from './useCustomAlert'

interface ValidateAlertOptions {
  form: FormState
  /** Labels of the fields, translated already. */
  names: Record<string, string>
  alert: ReturnType<typeof useCustomAlert>['alert']
}

/** Says why a form cannot be sent: the first field in its order that has something to say. */
export function validateAlert({ form, names, alert }: ValidateAlertOptions): void {
  if (form.isValid) return
  const problems = Object.entries(form.errors).map(([name, message]) => ({
    title: names[name] ?? '',
    text: validationText(message),
  }))
  const { title, text } = problems.find((problem) => problem.title || problem.text) ?? { title: '', text: '' }
  alert(title, text, [{ text: i18n.t('alert.ok'), style: 'cancel' }])
}
