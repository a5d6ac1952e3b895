import { ValidationError, type AnyObjectSchema } from 'yup'

import type { MessageKey } from '@/i18n/i18n'

/** A message with an amount in it, which the presenting control formats. */
export type AmountMessage = {
  code: 'errors.amount-min-deposit' | 'errors.amount-min' | 'errors.amount-exceeds-limit'
  amount: string
  asset: string
}

/**
 * What a failing rule yields; rules never translate. "type_warning" is no message: the address was saved for
 * another network than the one chosen, which the withdrawal form says in its own way.
 */
export type ValidationMessage = MessageKey | AmountMessage | 'type_warning'

export type ValidationErrors<Name extends string = string> = { [Field in Name]?: ValidationMessage }

/** What a form needs of its schema. The compiler cannot always tell that a schema is an `AnyObjectSchema`. */
export type FormSchema = Pick<AnyObjectSchema, 'validateSync' | 'cast'>

export function requiredErrors<Name extends string>(...names: Name[]): ValidationErrors<Name> {
  return Object.fromEntries(names.map((name) => [name, 'errors.required'])) as ValidationErrors<Name>
}

/** The failing fields in the schema's order, each with its first message. Null and the empty text count as absent. */
export function validate(schema: FormSchema, values: object): ValidationErrors {
  const present = Object.fromEntries(
    Object.entries(values).filter(([, value]) => value !== '' && value !== null),
  )
  try {
    schema.validateSync(present, { abortEarly: false, disableStackTrace: true })
    return {}
  } catch (error) {
    if (!(error instanceof ValidationError)) throw error
    const errors: Record<string, unknown> = {}
    for (const { path = '', message } of error.inner) errors[path] ??= message
    return errors as ValidationErrors
  }
}
