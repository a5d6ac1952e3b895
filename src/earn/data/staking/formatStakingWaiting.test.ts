import { formatStakingWaiting } from './formatStakingWaiting'

test.each([
  [1, 1, null, null, '~1 day'],
  [0, 0, null, null, '~0 days'],
  [2, 3, null, null, '~2–3 days'],
  [2, null, 1, 2, '~1–2 hours'],
  [15, 15, 3, 4, '~15 days'],
  [null, null, null, 4, '—'],
])('days %s to %s, hours %s to %s: %s', (from_days, to_days, from_hours, to_hours, text) => {
  expect(formatStakingWaiting({ from_days, to_days, from_hours, to_hours }, 'en')).toBe(text)
})
