/*
 * Pins the view chosen for a list of card statuses.
 */
import { cardSummary } from './cardSummary'
import type { CardStatusOut } from '../data/cardRecords'

test.each<[CardStatusOut[], object]>([
  [[], { view: 'none' }],
  [['ACTIVE'], { view: 'active' }],
  [['FROZEN'], { view: 'inactive' }],
  [['BLOCKED', 'FROZEN'], { view: 'several', count: 2, types: ['VIRTUAL'] }],
])('the summary of %j', (statuses, summary) => {
  // Both cards are `VIRTUAL`, so the last case has a count of 2 but a single type.
  const cards = statuses.map((status) => ({ id: status, status, last4: '4242', type: 'VIRTUAL' }))
  expect(cardSummary(cards)).toMatchObject(summary)
})
