import { renderHook } from '@testing-library/react-native'

import { phone } from '@/device/preview/phone'

import { usePollUntilDecided } from './usePollUntilDecided'

beforeEach(() => {
  jest.useFakeTimers()
  phone.reset()
})
afterEach(() => jest.useRealTimers())

test('asks a second after each answer, rests in the background and ends with its view', async () => {
  const ask = jest.fn(() => new Promise((resolve) => setTimeout(resolve, 3000)))
  const onAnswer = jest.fn(() => 'again' as const)
  const { unmount } = await renderHook(() => usePollUntilDecided({ ask, onAnswer, onError: onAnswer }))
  await jest.advanceTimersByTimeAsync(3999)
  expect(ask).toHaveBeenCalledTimes(1)
  await jest.advanceTimersByTimeAsync(1)
  expect(ask).toHaveBeenCalledTimes(2)

  phone.send({ type: 'background' })
  await jest.advanceTimersByTimeAsync(60_000)
  expect(ask).toHaveBeenCalledTimes(2)
  phone.send({ type: 'foreground' })
  expect(ask).toHaveBeenCalledTimes(3)

  await unmount()
  await jest.advanceTimersByTimeAsync(60_000)
  expect(ask).toHaveBeenCalledTimes(3)
  expect(onAnswer).toHaveBeenCalledTimes(2)
})
