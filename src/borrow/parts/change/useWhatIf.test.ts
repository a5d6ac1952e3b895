/*
 * Exercises the what-if hook with a server that answers only when told to. The set-up renders the
 * hook and wraps its calls in `act`; a test enters an amount, submits it, and then settles the
 * pending request with an amount or with null. Because each step is separate, a test can look at
 * the form while a request is still running, and can choose what happens before the answer comes.
 */
import { act, renderHook } from '@testing-library/react-native'

import { AddCollateralSchema } from '@/core/forms/creditLineSchemas'
import { validate } from '@/core/forms/validation'

import { useWhatIf } from './useWhatIf'
import type { Size } from '../../data/BorrowAPI'
import { testLine } from '../../data/testLine'

// The stored line is the very line passed in, so its version is the one the form has; and no
// figures are awaited, so leaving the field goes straight on to ask.
jest.mock('../../data/lineRequest', () => ({
  storedLine: (line: unknown) => line,
  awaitsFigures: () => false,
}))

/** A form of up to 100, whose what-ifs wait until they are answered. */
async function setUp(options: { skipsInvalid?: boolean; keepsAmount?: boolean } = {}) {
  // Each request leaves its size here in order, so the length tells whether a trigger was dropped.
  const asked: Size[] = []
  let respond: (amount: string | null) => void
  const { result, unmount } = await renderHook(() =>
    useWhatIf<string>({
      line: testLine(),
      ask(size) {
        asked.push(size)
        // Just the newest `resolve` is kept, so a request must be answered before the next one
        // begins.
        return new Promise((resolve) => (respond = resolve))
      },
      amountOf: (amount) => amount,
      check: (amount) => validate(AddCollateralSchema, { amount, balance: '100' }),
      ...options,
    }),
  )
  const type = (amount: string) =>
    act(() => {
      // Without focus first, `leave` would return at once and ask nothing.
      result.current.focus()
      result.current.type(amount)
    })

  return {
    form: result,
    asked,
    unmount,
    type,
    async enter(amount: string) {
      await type(amount)
      await act(() => result.current.leave())
    },
    async submit() {
      let priced: ReturnType<typeof result.current.price> | undefined
      await act(async () => void (priced = result.current.price()))
      // The promise goes out inside an object: returned bare, it would be awaited by the async
      // function, and the test would hang before it could answer.
      return { priced }
    },
    answer: (amount: string | null) => act(async () => respond(amount)),
  }
}

test('an amount is priced anew before it is confirmed, unless the press itself has begun a what-if', async () => {
  const { form, asked, enter, type, submit, answer } = await setUp()
  await enter('10')
  await answer('10')
  // Typed but not left, so no request runs when the button is pressed. `settle` tidies '10.' to
  // '10', and `price` asks a second time although '10' had been answered.
  await type('10.')
  const { priced } = await submit()
  await answer('10')
  expect(await priced).toMatchObject({ amount: '10', answer: '10' })

  // Here leaving the field has begun the request, so `price` waits for that one: three requests in
  // all, not four.
  await enter('20')
  const { priced: begun } = await submit()
  await answer('20')
  expect(await begun).toMatchObject({ amount: '20', answer: '20' })
  expect(asked).toEqual([{ amount: '10' }, { amount: '10' }, { amount: '20' }])

  // Nothing runs any more, so this press asks anew; its failure keeps '20' even without
  // `keepsAmount`.
  const { priced: failed } = await submit()
  await answer(null)
  expect([await failed, form.current.amount]).toEqual([null, '20'])
})

test('while a what-if runs, other triggers are dropped and the button is off, unless its own press began it', async () => {
  const { form, asked, enter, type, answer } = await setUp()
  await enter('10')
  await act(() => form.current.choose(50))
  expect([asked.length, form.current.canSubmit]).toEqual([1, false])
  await answer('10')

  await type('20')
  // The touch comes before the blur, as on a device: `pressed` is set while nothing runs, so the
  // request that `leave` starts doesn't turn the button off.
  await act(() => form.current.touchButton())
  await act(() => form.current.leave())
  expect([asked.length, form.current.canSubmit]).toEqual([2, true])
})

test.each([
  [false, ''],
  [true, '10'],
])('a failed what-if confirms nothing (keepsAmount %s)', async (keepsAmount, left) => {
  const { form, enter, submit, answer } = await setUp({ keepsAmount })
  await enter('10')
  const { priced } = await submit()
  await answer(null)
  expect([await priced, form.current.amount]).toEqual([null, left])
})

test('an answer confirms nothing once the form has gone', async () => {
  const { type, submit, answer, unmount } = await setUp()
  await type('10')
  const { priced } = await submit()
  await unmount()
  await answer('10')
  expect(await priced).toBeNull()
})

test('zero takes the figures back, and an invalid amount may go unasked', async () => {
  const { form, asked, enter, answer } = await setUp({ skipsInvalid: true })
  await enter('10')
  await answer('10')
  await enter('0')
  expect(form.current.shown).toBeUndefined()
  // 101 is over the balance of 100, so no second request goes out, yet leaving the field still
  // shows the error.
  await enter('101')
  expect([asked.length, form.current.shownError]).toEqual([1, 'errors.insufficient-funds-borrow'])
})
