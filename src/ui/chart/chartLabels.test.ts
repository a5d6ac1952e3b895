/*
 * Checks how a time axis gets its dates: the format by span, which points are labelled, and which
 * labels remain when they are fitted to the width.
 */
import { dateFormatFor, fitLabels, labelledPoints } from './chartLabels'

// A limit itself belongs to the finer format: 5 days still show times, 5.01 show weekdays.
test.each([
  [0, 'time'],
  [5, 'time'],
  [5.01, 'weekday'],
  [15, 'weekday'],
  [15.01, 'monthDay'],
  [32, 'monthDay'],
  [32.01, 'month'],
  [366, 'month'],
  [366.01, 'monthYear'],
])('%d days are labelled by %s', (days, format) => {
  expect(dateFormatFor(days)).toBe(format)
})

// Ten points over 30 days get five labels: the first slice has its centre at 0.5 * 9 / 5 = 0.9, so
// index 1.
test.each([
  [0, 0, []],
  [1, 0, []],
  [3, 2, [0, 1, 2]],
  [5, 2, [0, 1, 2, 3, 4]],
  [6, 2, [1, 2, 3, 4, 5]],
  [10, 30, [1, 3, 5, 6, 8]],
  [100, 1, [8, 25, 41, 58, 74, 91]],
])('of %d points over %d days these are labelled: %j', (points, days, indexes) => {
  expect(labelledPoints(points, days)).toEqual(indexes)
})

test.each([
  [10, 7],
  [30, 5],
  [200, 7],
  [700, 5],
])('a long series over %d days has %d labels', (days, labels) => {
  expect(labelledPoints(100, days)).toHaveLength(labels)
})

const row = (width: number, ...texts: string[]) =>
  texts.map((text, slice) => ({ text, x: ((slice + 0.5) * width) / texts.length }))
const long = ['nov. de 2024', 'abr. de 2025', 'set. de 2025', 'jan. de 2026', 'jun. de 2026']

// Each long date counts as about 75 wide. On 412 their middles are 82.4 apart and all five fit; on
// 344 only 68.8, so every second one stays.
test.each([
  [row(304, 'Aug 10', 'Aug 16', 'Aug 22'), 304, 3],
  [row(412, ...long), 412, 5],
  [row(344, ...long), 344, 3],
  [row(60, '2026年8月', '2026年9月'), 60, 1],
])('dates do not run into each other: %j', (labels, width, count) => {
  expect(fitLabels(labels, width)).toHaveLength(count)
})

test('the dates at both ends stay whole', () => {
  const ends = [0, 300].map((x) => ({ x, text: '14:30' }))
  expect(fitLabels(ends, 300).map(({ x }) => Math.round(x))).toEqual([16, 284])
})
