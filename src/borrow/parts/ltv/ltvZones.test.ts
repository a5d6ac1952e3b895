import { layOutZones, ltvZones } from './ltvZones'

// Two gaps of 5 leave 100 for the zones.
const BAR = 110

test.each([
  ['60', '85', [0, 60, 65, 25, 95, 15]],
  ['0', undefined, [0, 50, 55, 30, 90, 20]],
])('the zones follow the thresholds %s and %s', (liquidationRiskPercent, liquidationPercent, places) => {
  const { bars } = layOutZones(BAR, ltvZones({ liquidationRiskPercent, liquidationPercent }), 0)
  expect(bars.flatMap(({ x, width }) => [x, width])).toEqual(places)
})

test.each([
  ['25', 25],
  ['130', 100],
  ['-4', 0],
  [undefined, 0],
])('the marker of %s stays on the bar', (percent, place) => {
  expect(layOutZones(BAR, ltvZones({}), percent).marker).toBe(place)
})
