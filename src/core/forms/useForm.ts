import { useFormik, type FormikValues } from 'formik'
import { useRef, useState } from 'react'

import { type FormSchema, validate, type ValidationErrors } from './validation'

interface FormOptions<Values> {
  initialValues: Values
  /** Errors of a form that nobody has touched yet. Without them it counts as valid until the first change. */
  initialErrors?: ValidationErrors
  /** Built anew when its bounds change; the errors follow at once. */
  schema: FormSchema
  /** Submits the values as the schema reads them, with texts trimmed, in place of those typed. */
  submitsCast?: boolean
  /** Runs with valid values only, and never twice at a time. The form is submitting until it has ended. */
  onSubmit: (values: Values) => unknown
}

type Name<Values> = keyof Values & string

export function useForm<Values extends FormikValues>({
  initialValues,
  initialErrors = {},
  schema,
  submitsCast = false,
  onSubmit,
}: FormOptions<Values>) {
  const [checked, setChecked] = useState(false)
  const submission = useRef<Promise<void>>(undefined)

  const formik = useFormik<Values>({
    initialValues,
    // Errors are derived from the values below: that draws the form once for each change, not three times.
    validateOnChange: false,
    validateOnBlur: false,
    validate: (values) => validate(schema, values),
    onSubmit: async (values) => {
      await onSubmit(submitsCast ? schema.cast(values, { assert: false }) : values)
    },
  })
  const errors: ValidationErrors<Name<Values>> = checked ? validate(schema, formik.values) : initialErrors

  return {
    values: formik.values,
    /** By field, in the schema's order. */
    errors,
    isValid: Object.keys(errors).length === 0,
    /** Fields that the user has left, and all of them after a submit. */
    touched: formik.touched as { [Field in Name<Values>]?: boolean },
    isSubmitting: formik.isSubmitting,

    setValue<Field extends Name<Values>>(name: Field, value: Values[Field]): void {
      setChecked(true)
      void formik.setFieldValue(name, value)
    },

    setValues(values: Partial<Values>): void {
      setChecked(true)
      void formik.setValues((current) => ({ ...current, ...values }))
    },

    /** For when the user leaves a field. */
    touch(name: Name<Values>): void {
      setChecked(true)
      void formik.setFieldTouched(name)
    },

    submit(): Promise<void> {
      setChecked(true)
      submission.current ??= formik.submitForm().finally(() => {
        submission.current = undefined
      })
      return submission.current
    },

    reset(): void {
      setChecked(false)
      formik.resetForm()
    },
  }
}

/** A form as those see it who only show its state. */
export type FormState = Pick<ReturnType<typeof useForm>, 'errors' | 'isValid'>
