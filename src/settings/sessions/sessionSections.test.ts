import { sessionSections } from './sessionSections'

/** A star marks a session as the current one. */
const session = (id: string) => ({
  id,
  os: 'Android 14',
  browser: 'Velmo',
  ip: '203.0.113.7',
  country: 'AT',
  last_seen: 0,
  is_current: id.endsWith('*'),
})

test.each([
  [[], [[]]],
  [['a*'], [['a*']]],
  [
    ['b', 'a'],
    [[], ['b', 'a']],
  ],
  [
    ['c', 'a*', 'b*', 'd'],
    [['a*'], ['c', 'd']],
  ],
])('the sessions %j stand as %j', (ids, sections) => {
  expect(sessionSections(ids.map(session)).map(({ data }) => data.map(({ id }) => id))).toEqual(sections)
})
