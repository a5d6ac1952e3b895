/*
 * Drives the pan gesture of a rendered LineChart through its test ID and looks for the price under
 * the finger.
 */
import { act, screen } from '@testing-library/react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { createGestureController } from 'react-native-gesture-handler/jest-utils'

import { renderUi } from '@/ui/testing/renderUi'

import { LineChart } from './LineChart'

/**
 * One value a day. Each call makes a new array, which is what ScrubArea recognises a new series
 * by.
 */
const series = (...values: number[]) =>
  values.map((value, day) => ({ date: Date.UTC(2026, 0, day + 1), value }))
const chart = (...values: number[]) => (
  <GestureHandlerRootView>
    <LineChart dataset={series(...values)} />
  </GestureHandlerRootView>
)

test('a finger on the chart shows the nearest price, until a new series comes', async () => {
  const { rerender } = await renderUi(chart(10, 20, 30))
  const finger = createGestureController('line-chart')
  // Three points lie at the left edge, the middle and the right edge, so x = 5 is nearest to the
  // first.
  await act(async () => finger.begin({ x: 5, y: 5 }))
  screen.getByText('10')

  await rerender(chart(40))
  expect(screen.queryByText('10')).toBeNull()
})
