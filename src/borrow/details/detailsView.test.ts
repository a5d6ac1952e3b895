/*
 * Checks which blocks detailsView turns on for lines of various statuses and balances, and which
 * label and tone statusPill gives.
 */
import { detailsView, statusPill } from './detailsView'
import { testLine } from '../data/testLine'

test.each([
  [{}, 'figures balance interest gauge manage owed repay draw'],
  [{ used: '0' }, 'figures balance gauge manage draw'],
  [{ available: '0' }, 'figures balance interest gauge manage owed repay'],
  [{ status: 'PENDING', used: '0' }, 'figures requested gauge'],
  [{ status: 'CLOSED', used: '0' }, ''],
  [{ status: 'REJECTED', used: '0' }, ''],
  [{ status: 'LIQUIDATED' }, 'owed'],
])('a line with %j shows: %s', (change, blocks) => {
  // Joins the names of the true flags in the order detailsView returns them, so reordering its
  // fields breaks the expected strings. With used at '0', interest, owed and repay drop out.
  const shown = Object.entries(detailsView(testLine(change))).flatMap(([name, on]) => (on ? [name] : []))
  expect(shown.join(' ')).toBe(blocks)
})

test.each([
  ['ACTIVE', false, 'active', 'success'],
  ['ACTIVE', true, 'liquidation-risk', 'error'],
  ['PENDING', true, 'liquidation-risk', 'warning'],
  ['LIQUIDATED', false, 'liquidated', 'error-light'],
  ['FROZEN', false, 'frozen', 'info'],
])('the pill of %s, at risk %s', (status, atRisk, label, tone) => {
  expect(statusPill(status, atRisk)).toEqual({ label: `borrow.statuses.${label}`, tone })
})
