import { isVersionNewer } from './isVersionNewer'

test.each([
  ['1.10.0', '1.9.9', true],
  ['2.0', '2.0.0', false],
  ['1.2', '1.2.1', false],
  [' 1.3 ', '1.2', true],
  ['1.2.3-beta', '1.0', false],
  ['2', '', false],
])('"%s" in the store, "%s" on the phone: %s', (store, installed, newer) => {
  expect(isVersionNewer(store, installed)).toBe(newer)
})
