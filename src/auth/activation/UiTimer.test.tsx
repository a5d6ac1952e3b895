import { act, screen } from '@testing-library/react-native'

import { renderUi } from '@/ui/testing/renderUi'

import { UiTimer } from './UiTimer'

afterEach(() => jest.useRealTimers())

test('counts down by the clock, also while the phone holds its timers back', async () => {
  jest.useFakeTimers()
  const over = jest.fn()
  await renderUi(<UiTimer timerIsOver={over}>Again in</UiTimer>)
  expect(screen.getByText('Again in 1:00')).toBeOnTheScreen()

  await act(async () => jest.advanceTimersByTime(1000))
  expect(screen.getByText('Again in 0:59')).toBeOnTheScreen()

  jest.setSystemTime(Date.now() + 49_000)
  await act(async () => jest.advanceTimersByTime(1000))
  expect(screen.getByText('Again in 0:09')).toBeOnTheScreen()
  expect(over).not.toHaveBeenCalled()

  await act(async () => jest.advanceTimersByTime(9000))
  expect(screen.getByText('Again in 0:00')).toBeOnTheScreen()
  expect(over).toHaveBeenCalledTimes(1)
})
