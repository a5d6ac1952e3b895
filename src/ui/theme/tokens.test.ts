import { measureScreen } from './tokens'

test.each([
  [649, ['lowHeight']],
  [650, ['mediumHeight']],
  [679.4, ['mediumHeight']],
  [680, []],
  [830, []],
  [831, ['highHeight']],
  [1024, ['highHeight', 'tablet']],
])('a window %p high is %p', (height, flags) => {
  const measured = Object.entries(measureScreen({ width: 411.6, height }))
  expect(measured.filter(([, value]) => value === true).map(([name]) => name)).toEqual(flags)
})
