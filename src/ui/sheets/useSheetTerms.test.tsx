import { act, renderHook } from '@testing-library/react-native'
import type { ReactNode } from 'react'

import { APIError, NetworkError } from '@/core/errors'
import { phone } from '@/device/preview/phone'
import { store } from '@/store'
import type { ActionOptions } from '@/ui/feedback/useActionRunner'
import { withStore } from '@/ui/testing/withStore'

import { BottomSheetContext } from './useBottomSheet'
import { useSheetTerms } from './useSheetTerms'

const Surroundings = withStore(store)
const failure = (status_code: number) => new APIError({ message: 'Not now.', status_code })

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

async function open(onRenew: (call: ActionOptions<unknown>) => Promise<string | null>) {
  const hideBottomSheet = jest.fn(() => void view.unmount())
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Surroundings>
      <BottomSheetContext value={{ showBottomSheet: jest.fn(), hideBottomSheet }}>
        {children}
      </BottomSheetContext>
    </Surroundings>
  )
  const view = await renderHook(() => useSheetTerms('old', onRenew, false), { wrapper })
  return { view, hideBottomSheet }
}

async function leaveAndReturn() {
  await act(async () => {
    phone.send({ type: 'background' })
    phone.send({ type: 'foreground' })
  })
}

test.each([
  { when: 'comes a moment after the app', failures: [new NetworkError(), failure(502)], closes: false },
  { when: 'is a refusal', failures: [failure(400)], closes: true },
  { when: 'never comes', failures: Array<Error>(9).fill(failure(500)), closes: true },
])('where the answer to a renewal $when', async ({ failures, closes }) => {
  const { view, hideBottomSheet } = await open(async ({ callbacks }) => {
    const next = failures.shift()
    if (!next) return 'new'
    callbacks?.error?.(next)
    return null
  })
  await leaveAndReturn()
  for (let tries = 1; tries < 9; tries++) await act(() => jest.advanceTimersByTimeAsync(3000))
  expect(hideBottomSheet).toHaveBeenCalledTimes(closes ? 1 : 0)
  if (closes) phone.answer('OK')
  else expect(view.result.current).toEqual({ terms: 'new', renewing: false })
})

test('each return asks anew, and the end of an earlier renewal counts no more', async () => {
  const failures: (() => void)[] = []
  const { view, hideBottomSheet } = await open(({ callbacks }) => {
    if (failures.length > 0) return Promise.resolve('new')
    return new Promise(() => failures.push(() => callbacks?.error?.(new NetworkError())))
  })
  await leaveAndReturn()
  await leaveAndReturn()
  await act(() => jest.advanceTimersByTimeAsync(60_000))
  await act(async () => failures[0]?.())
  expect(view.result.current).toEqual({ terms: 'new', renewing: false })
  expect(hideBottomSheet).not.toHaveBeenCalled()
})
