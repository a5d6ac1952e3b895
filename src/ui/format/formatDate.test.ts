/*
 * Checks the date and list formatters with the locale passed explicitly where the wording depends
 * on it. Dates are tried as objects, timestamps, calendar days and unreadable values; lists both
 * with and without the platform's `Intl.ListFormat`.
 */
import {
  formatDate,
  formatDateDdMmYyyy,
  formatDayMonthShortYear,
  formatMaturityDate,
  formatMonthDayYear,
  formatMonthShortWithYear,
  formatMonthWithDay,
  formatTime,
  formatWeekdayNarrow,
} from './formatDate'
import { formatDisjunctionList, formatList } from './formatList'

/**
 * Months count from zero, so 2 is March. These are local times, which keeps the expected hours the
 * same in whatever zone the tests run.
 */
const afternoon = new Date(2024, 2, 5, 14, 30)
const midnight = new Date(2024, 2, 5, 0, 5)

test.each([
  [formatTime, '14:30', '14:30'],
  [formatMonthWithDay, 'Mar 5', '5. März'],
  [formatMonthDayYear, 'Mar 5, 2024', '5. März 2024'],
  [formatDayMonthShortYear, '5 Mar 2024', '5 März 2024'],
  [formatMaturityDate, '05 Mar 2024', '05. März 2024'],
  [formatDate, 'Mar 5, 2024, 14:30', '5. März 2024, 14:30'],
  [formatDateDdMmYyyy, '05.03.2024', '05.03.2024'],
  [formatWeekdayNarrow, 'T', 'D'],
  [formatMonthShortWithYear, 'Mar 2024', 'März 2024'],
])('%p in English and German', (format, english, german) => {
  // English receives a Date and German its timestamp, so each row covers both kinds of input.
  expect([format(afternoon, 'en'), format(afternoon.getTime(), 'de')]).toEqual([english, german])
})

test('Japanese keeps its own order', () => {
  expect(formatDayMonthShortYear(afternoon, 'ja')).toBe('2024年3月5日')
  expect(formatDateDdMmYyyy(afternoon, 'ja')).toBe('2024/03/05')
})

test('the hour after midnight is 00', () => {
  // An hour cycle running from 1 to 24 would print 24:05.
  expect(formatTime(midnight, 'en')).toBe('00:05')
})

test('a calendar day is not shifted by the time zone', () => {
  // JavaScript reads a date-only string as midnight UTC, which is still March 4 in zones west of
  // it.
  expect(formatMonthDayYear('2024-03-05', 'en')).toBe('Mar 5, 2024')
})

test('a missing or unreadable date is a dash', () => {
  expect([null, undefined, '', 'soon', Number.NaN].map((value) => formatDate(value))).toEqual(
    Array(5).fill('-'),
  )
  expect(formatDayMonthShortYear(null)).toBe('-')
  expect(formatDateDdMmYyyy('soon', 'ja')).toBe('-')
})

describe('lists', () => {
  // Kept before a test deletes it, so that it can be put back after each case.
  const { ListFormat } = Intl
  const terms = [1, 3, 6]

  afterEach(() => {
    // It must stay configurable, or a later deletion would fail.
    Reflect.defineProperty(Intl, 'ListFormat', { value: ListFormat, configurable: true })
  })

  test.each([true, false])('with the patterns of the platform: %p', (offered) => {
    if (!offered) Reflect.deleteProperty(Intl, 'ListFormat')
    expect(formatList(['BTC', 'ETH', 'USDT'], 'conjunction', 'en')).toBe('BTC, ETH, and USDT')
    expect(formatList(['BTC', 'ETH'], 'conjunction', 'en')).toBe('BTC and ETH')
    expect(formatDisjunctionList(terms, 'en')).toBe('1, 3, or 6')
    expect(formatDisjunctionList(terms, 'ja')).toBe('1、3、または6')
    // German tells the two paths apart: the platform knows "oder", while the fallback joins with
    // commas alone. English and Japanese read the same on both.
    expect(formatDisjunctionList(terms, 'de')).toBe(offered ? '1, 3 oder 6' : '1, 3, 6')
    expect([formatList(['BTC']), formatList([])]).toEqual(['BTC', ''])
  })
})
