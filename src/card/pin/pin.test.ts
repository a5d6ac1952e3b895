/*
 * Checks which PINs are refused and how a block is laid out.
 */
import { isPinTooSimple, pinBlock } from './pin'

test.each(['1112', '2111', '0000', '0123', '6789', '9876', '3210'])('%s is too simple', (pin) => {
  expect(isPinTooSimple(pin)).toBe(true)
})

// Runs do not wrap round, so 7890 and 1098 pass.
test.each(['1122', '1121', '7890', '1098', '1235', '2468'])('%s will do', (pin) => {
  expect(isPinTooSimple(pin)).toBe(false)
})

test('the block keeps leading zeros', () => {
  expect(pinBlock('0042')).toBe('240042FFFFFFFFFF')
})
