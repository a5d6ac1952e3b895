import { cardButtons } from './cardView'
import { testLine } from '../../data/testLine'

test.each([
  [{}, ['repay', 'use-funds']],
  [{ used: '0' }, ['use-funds']],
  [{ available: null }, ['repay']],
  [{ used: '0', available: '0' }, []],
  [{ at_liquidation_risk: true }, ['repay', 'add-collateral']],
  [{ status: 'PENDING', at_liquidation_risk: true }, []],
])('the buttons of a line with %j', (change, buttons) => {
  expect(cardButtons(testLine(change))).toEqual(buttons)
})
