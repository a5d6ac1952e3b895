import type { ValidationMessage } from '@/core/forms/validation'
import { i18n } from '@/i18n/i18n'
import { formatAmount } from '@/ui/format/formatAmount'

/** What the user reads of a failing rule; a text that is no message key stays as it is. */
export function validationText(message: ValidationMessage | string | undefined, locale?: string): string {
  if (!message) return ''
  if (typeof message === 'string') return i18n.find(message, { locale }) || message
  const { code, amount, asset } = message
  return i18n.t(code, { amount: formatAmount(amount, asset, { fiatSymbolAsText: true }), locale })
}
