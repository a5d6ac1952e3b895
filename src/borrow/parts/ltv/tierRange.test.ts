import { i18n } from '@/i18n/i18n'

import { tierRange } from './tierRange'

test.each([
  [
    ['30', '50', '65'],
    ['0 - 30%', '30 - 50%', 'Over 50%'],
  ],
  [['30'], ['Over 0%']],
])('tiers up to %j', (bounds, ranges) => {
  const tiers = bounds.map((max_ltv_percentage) => ({ max_ltv_percentage, apr_percent: '1' }))
  expect(tiers.map((_, index) => tierRange(tiers, index, i18n.t))).toEqual(ranges)
})
