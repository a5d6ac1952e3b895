/*
 * Checks the reading of points, their scale and the search for the point under a finger, with
 * series of one value a day from 1970 on.
 */
import { chartScale, pointAt, readPoints, type ChartPoint } from './chartPoints'

const day = 86_400_000
const series = (...values: ChartPoint['value'][]) =>
  readPoints(values.map((value, i) => ({ date: i * day, value })))

// Number('') would be 0, so an empty value has to be refused on its own.
test('points that cannot be read are left out', () => {
  const dataset = [
    { date: '2026-01-01T00:00:00Z', value: '1.5' },
    { date: 'soon', value: '2' },
    { date: '2026-01-02T00:00:00Z', value: 'n/a' },
    { date: '2026-01-02T00:00:00Z', value: '' },
    { date: day, value: 3 },
  ]
  expect(readPoints(dataset).map(({ price }) => price)).toEqual([1.5, 3])
})

// A flat 100 runs from 98 to 102 and so lies at half of 190. For zeros the top is 1.02 instead of
// 0, which avoids dividing by zero.
test.each([
  ['a flat series lies in the middle', series(100, 100), 100, 95],
  ['zeros lie on the base line', series(0, 0), 0, 190],
  ['the greatest value has 2% above it', series(0, 100), 100, 190 * (1 - 100 / 102)],
])('%s', (_, points, price, y) => {
  expect(chartScale(points, 300).y(price)).toBeCloseTo(y, 6)
})

test('a single point stands in the middle of the width', () => {
  expect(chartScale(series(7), 300).x(0)).toBe(150)
})

// The points lie at 0, 100 and 200. At 50 two are equally near and the earlier wins; the edges 200
// and 190 still count as inside.
test.each([
  [{ x: 0, y: 10 }, 0],
  [{ x: 49, y: 10 }, 0],
  [{ x: 50, y: 10 }, 0],
  [{ x: 51, y: 10 }, 1],
  [{ x: 200, y: 190 }, 2],
  [{ x: 201, y: 10 }, undefined],
  [{ x: -1, y: 10 }, undefined],
  [{ x: 100, y: 191 }, undefined],
  [{ x: 100, y: -1 }, undefined],
])('a finger at %j means point %j', (finger, index) => {
  expect(pointAt(series(1, 2, 3), 200, finger)).toBe(index)
})

test('an empty chart has no point', () => {
  expect(pointAt([], 200, { x: 1, y: 1 })).toBeUndefined()
})
