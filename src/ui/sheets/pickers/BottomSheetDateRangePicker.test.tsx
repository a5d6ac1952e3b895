/*
 * Checks the day helpers directly, then the date range picker through its rendered fields and
 * button. `show` renders the picker and returns the `onApply` mock, so a test can see which range
 * is handed back.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'

import { phone } from '@/device/preview/phone'
import { renderUi } from '@/ui/testing/renderUi'

import { BottomSheetDateRangePicker, type DateRange } from './BottomSheetDateRangePicker'
import { earliestDay, latestDay } from './dayBounds'

// Swaps in the library's own mock, so the picker renders without native safe area measurements.
jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
)
const labels = { from: 'From', to: 'To', apply: 'Apply', invalid: 'Not a range' }

async function show(initialValue: DateRange, bounds = {}) {
  const onApply = jest.fn()
  await renderUi(
    <BottomSheetDateRangePicker
      title="Period"
      labels={labels}
      initialValue={initialValue}
      onApply={onApply}
      {...bounds}
    />,
  )
  return onApply
}

// An empty, undefined or impossible day such as month 13 is skipped in the comparison; when no
// usable day is left the result is undefined, meaning no bound.
test('a missing or malformed day bounds nothing', () => {
  expect(earliestDay('2024-06-30', '2024-05-31')).toBe('2024-05-31')
  expect(latestDay('2024-02-01', '', undefined, '2024-13-01')).toBe('2024-02-01')
  expect(earliestDay('', undefined)).toBeUndefined()
})

// Starts with the days reversed, then moves the first one back onto the last. A range of a single
// day is valid, so `from` and `to` may be equal.
test('only a range within the bounds can be applied', async () => {
  const onApply = await show({ from: '2024-06-30', to: '2024-01-01' })
  screen.getByText('Not a range')
  expect(screen.getByTestId('date-range-apply')).toBeDisabled()

  await fireEvent.press(screen.getByTestId('date-range-from'))
  await act(async () => phone.answer('OK', '2024-01-01'))
  await fireEvent.press(screen.getByText('Apply'))
  expect(onApply).toHaveBeenCalledWith({ from: '2024-01-01', to: '2024-01-01' })
})

// An unfinished range disables the button but shows no error.
test('without a last day there is nothing to apply and nothing to complain about', async () => {
  await show({ from: '2024-06-30', to: '' })
  expect(screen.queryByText('Not a range')).toBeNull()
  expect(screen.getByTestId('date-range-apply')).toBeDisabled()
})
