import { act, renderHook } from '@testing-library/react-native'

import { phone } from '@/device/preview/phone'

import { usePollWhileFocused } from './usePollWhileFocused'

let mockFocused = true
jest.mock('expo-router', () => ({ useIsFocused: () => mockFocused }))

const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000))

beforeEach(() => {
  phone.reset()
  mockFocused = true
  jest.useFakeTimers()
})
afterEach(() => jest.useRealTimers())

test('calls in front only, and at once on return', async () => {
  const refresh = jest.fn()
  await renderHook(() => usePollWhileFocused(refresh, { intervalMs: 5000, fetchOnFocus: false }))
  expect(refresh).toHaveBeenCalledTimes(0)
  await pass(11)
  expect(refresh).toHaveBeenCalledTimes(2)

  await act(async () => phone.send({ type: 'background' }))
  await pass(60)
  expect(refresh).toHaveBeenCalledTimes(2)

  await act(async () => phone.send({ type: 'foreground' }))
  expect(refresh).toHaveBeenCalledTimes(3)
  await pass(5)
  expect(refresh).toHaveBeenCalledTimes(4)
})

test('rests while another screen is in front, and always calls the newest callback', async () => {
  const calls: string[] = []
  const { rerender } = await renderHook(
    ({ name }: { name: string }) => usePollWhileFocused(() => calls.push(name)),
    {
      initialProps: { name: 'first' },
    },
  )
  await rerender({ name: 'second' })
  await pass(60)
  expect(calls).toEqual(['first', 'second'])

  mockFocused = false
  await rerender({ name: 'third' })
  await pass(120)
  mockFocused = true
  await rerender({ name: 'fourth' })
  expect(calls).toEqual(['first', 'second', 'fourth'])
})
