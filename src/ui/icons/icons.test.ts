import { lineIcons, ownIcons } from './icons'

// The compiler does not follow `require`.
test('every icon can be loaded', () => {
  const missing = Object.entries({ ...lineIcons, ...ownIcons }).filter(([, load]) => !load().default)
  expect(missing.map(([name]) => name)).toEqual([])
})
