/*
 * Checks a row of 300 at its start, middle and end, where content of 500 leaves 200 to scroll, and
 * content just 1 wider, which counts as fitting.
 */
import { edgeFades } from './edgeFades'

test.each([
  [
    { box: 300, content: 500, offset: 0 },
    { left: false, right: true },
  ],
  [
    { box: 300, content: 500, offset: 100 },
    { left: true, right: true },
  ],
  [
    { box: 300, content: 500, offset: 200 },
    { left: true, right: false },
  ],
  [
    { box: 300, content: 301, offset: 0 },
    { left: false, right: false },
  ],
])('%j', (measures, fades) => {
  expect(edgeFades(measures)).toEqual(fades)
})
