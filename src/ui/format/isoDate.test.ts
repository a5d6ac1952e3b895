/*
 * Checks the calendar-day helpers by round trips: text to date and back, local day to UTC and
 * back. Validity, range order and bounds are tested first, because the picker and the UTC
 * conversions build on the same parsing.
 */
import {
  formatIsoDate,
  getDatePickerClockAdapter,
  isDateRangeWithinBounds,
  isIsoDateString,
  isValidDateRange,
  localDateToUtcDayISOString,
  parseIsoDateUtc,
  utcDayToLocalDate,
} from './isoDate'

test('only real days in the fixed form count', () => {
  // Day 29 of February 2023 rolls over to 1 March when a date is built, so writing it back gives
  // another text and the day is refused.
  const days = [
    '2024-02-29',
    '2023-02-29',
    '2024-13-01',
    '2024-04-00',
    '2024-2-05',
    '2024-03-05T10:00',
    '',
    null,
  ]
  expect(days.filter(isIsoDateString)).toEqual(['2024-02-29'])
})

test.each([
  ['', '', true],
  ['2024-01-01', '2024-12-31', true],
  ['2024-02-01', undefined, false],
  [undefined, '2024-12-30', false],
  ['2024-2-1', undefined, false],
])('the year 2024 within %p and %p: %p', (minimum, maximum, within) => {
  expect(isDateRangeWithinBounds({ from: '2024-01-01', to: '2024-12-31' }, minimum, maximum)).toBe(within)
})

test('a range of one day is one, a range backwards is none', () => {
  expect(isValidDateRange('2024-03-05', '2024-03-05')).toBe(true)
  expect(isValidDateRange('2024-03-06', '2024-03-05')).toBe(false)
})

test.each([true, false])(
  'the picker gives back the day it was given, by the clock of its bounds (UTC: %p)',
  (utc) => {
    const clock = getDatePickerClockAdapter(utc)
    const day = clock.parseValue('2024-03-05')
    expect(day && clock.formatValue(day)).toBe('2024-03-05')
    expect(clock.parseBound('2024-03-05')).toEqual(day)
  },
)

test('a day goes to UTC and back without its time', () => {
  // Half an hour before midnight, the UTC day is already the 6th in a zone behind UTC; the local
  // day must win.
  const late = new Date(2024, 2, 5, 23, 30)
  expect(formatIsoDate(late)).toBe('2024-03-05')
  expect(localDateToUtcDayISOString(late)).toBe('2024-03-05T00:00:00.000Z')
  // Year, month and day all differ from the target, so equality proves each is replaced while
  // 23:30 stays.
  const base = new Date(2020, 0, 31, 23, 30)
  expect(utcDayToLocalDate(parseIsoDateUtc('2024-03-05') ?? base, base)).toEqual(late)
})
