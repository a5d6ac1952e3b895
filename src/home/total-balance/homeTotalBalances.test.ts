/*
 * Checks which answers of the server count as a balance, and how amounts left empty are read.
 */
import { hasBalance, homeTotalBalances } from './homeTotalBalances'

const nothing = { eq_asset: 'EUR', total: '0.00', wallet: '0', earn: '0', trade: '0', collateral: '0' }

// Collateral alone is no balance, while 0.01 in `trade` is one. In the last case the total is
// empty, and the wallet decides.
test.each([
  [{}, false],
  [{ collateral: '500' }, false],
  [{ trade: '0.01' }, true],
  [{ total: '', wallet: '5' }, true],
])('an answer with %j counts as a balance: %s', (amounts, expected) => {
  expect(hasBalance(homeTotalBalances({ ...nothing, ...amounts }))).toBe(expected)
})

test('an amount that the server leaves out reads as 0', () => {
  expect(homeTotalBalances({ ...nothing, total: '', earn: '' })).toMatchObject({ total: '0', savings: '0' })
})
