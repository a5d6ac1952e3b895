import type { ValidationMessage } from '@/core/forms/validation'
import { useLocale } from '@/i18n/useLocale'
import { validationText } from '@/ui/feedback/validationText'
import { UiText } from '@/ui/text/UiText'

import { underField } from './underField'

/** What is wrong with the field above it; takes no room while nothing is. */
export function FieldMessage({ message }: { message: ValidationMessage | string | undefined }) {
  const { locale } = useLocale()
  if (!message) return null
  return (
    <UiText size={12} color="textError" aria-live="polite" style={underField}>
      {validationText(message, locale)}
    </UiText>
  )
}
