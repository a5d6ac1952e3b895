/*
 * Pins down how a message is found by its dotted key, and how its placeholders are filled.
 */
import { fillPlaceholders, findMessage } from './messageTable'

test('a key is followed by names and indexes, and never into what every object has', () => {
  // Only what the table itself holds may be found: an index past the end, the `length` of a list
  // or text and an inherited name all give nothing.
  const table = { group: { list: [{ title: 'First' }, { title: 'Second' }] }, plain: 'Text' }
  expect(findMessage(table, 'group.list.1.title')).toBe('Second')
  expect(findMessage(table, 'plain')).toBe('Text')
  for (const key of [
    'group.list.2.title',
    'group.list.length',
    'constructor',
    'plain.length',
    'Pay 5.00 €',
    '',
  ]) {
    expect(findMessage(table, key)).toBeUndefined()
  }
})

test('both forms of placeholder are filled literally, as often as they stand', () => {
  // "$&" and "$1" have a meaning of their own in a replacement text of `String.replace`, so they
  // show whether values go in literally.
  const values = { amount: '$& $1', rate: 8.2, 'borrow-value': 'x', none: undefined }
  expect(fillPlaceholders('%{amount} or %{amount}', values)).toBe('$& $1 or $& $1')
  expect(fillPlaceholders('Up to {{rate}}%, %{rate}% %{borrow-value}%{none}', values)).toBe(
    'Up to 8.2%, 8.2% x',
  )
  // A value that isn't given leaves its placeholder standing, while one given as `undefined`, like
  // `none` above, leaves nothing.
  expect(fillPlaceholders('%{later}', values)).toBe('%{later}')
})
