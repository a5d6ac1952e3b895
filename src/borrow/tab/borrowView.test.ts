import { borrowView } from './borrowView'

test.each([
  [undefined, true, true, 'loading'],
  [false, undefined, undefined, 'loading'],
  [false, true, undefined, 'content'],
  [true, false, undefined, 'loading'],
  [false, false, true, 'content'],
  [true, false, false, 'content'],
  [false, false, false, 'zeroState'],
])('skipped %s, lines %s, archive %s: %s', (skipped, hasLines, hasArchive, view) => {
  expect(borrowView({ skipped, hasLines, hasArchive })).toBe(view)
})
