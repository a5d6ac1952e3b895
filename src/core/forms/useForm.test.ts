/*
 * Drives `useForm` through a rendered hook: one form goes from its initial errors over a refused
 * submission to an accepted one, another gets a new schema while it holds a value. State is read
 * from `result.current` anew after each step, as a render replaces it.
 */
import { act, renderHook } from '@testing-library/react-native'

import { changeEmailInitialErrors, changeEmailSchema } from './accountSchemas'
import { amountMinSchema } from './transferSchemas'
import { useForm } from './useForm'

test('begins with its initial errors, submits valid values only, trimmed and once', async () => {
  // The promise stays open until `finish` is called, which keeps the form submitting while it is
  // checked.
  let finish = () => {}
  const onSubmit = jest.fn(() => new Promise<void>((resolve) => (finish = resolve)))
  const { result } = await renderHook(() =>
    useForm({
      initialValues: { email: '' },
      initialErrors: changeEmailInitialErrors,
      schema: changeEmailSchema,
      submitsCast: true,
      onSubmit,
    }),
  )
  expect(result.current).toMatchObject({ isValid: false, errors: { email: 'errors.required' }, touched: {} })

  await act(async () => result.current.setValue('email', 'ben'))
  expect(result.current.errors).toEqual({ email: 'errors.email' })
  await act(() => result.current.submit())
  expect(onSubmit).not.toHaveBeenCalled()
  expect(result.current.touched).toEqual({ email: true })

  await act(async () => result.current.setValue('email', ' ben@example.com '))
  let submission: Promise<void> | undefined
  // Both submissions start within one `act`, so the second must be dropped without waiting for the
  // first to end.
  await act(async () => {
    submission = result.current.submit()
    void result.current.submit()
  })
  expect(result.current.isSubmitting).toBe(true)
  expect(onSubmit.mock.calls).toEqual([[{ email: 'ben@example.com' }]])

  await act(async () => {
    finish()
    await submission
  })
  expect(result.current.isSubmitting).toBe(false)
})

test('errors follow the bounds of a new schema at once', async () => {
  const { result, rerender } = await renderHook(
    ({ minimum }: { minimum: string }) =>
      useForm({
        initialValues: { amount: '' },
        schema: amountMinSchema(minimum, 'eur'),
        onSubmit: jest.fn(),
      }),
    { initialProps: { minimum: '5' } },
  )
  // No initial errors were given, so the form counts as valid although its required amount is
  // empty.
  expect(result.current.isValid).toBe(true)
  await act(async () => result.current.setValue('amount', '10'))
  expect(result.current.isValid).toBe(true)
  // The value 10 satisfies the minimum of 5 but not 20; the new schema alone must turn the form
  // invalid.
  await rerender({ minimum: '20' })
  expect(result.current.isValid).toBe(false)
})
