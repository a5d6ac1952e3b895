import { fillPlaceholders, findMessage, pluralForm } from './messageTable'

test('a key is followed by names and indexes, and never into what every object has', () => {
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
  const values = { amount: '$& $1', rate: 8.2, 'borrow-value': 'x', none: undefined }
  expect(fillPlaceholders('%{amount} or %{amount}', values)).toBe('$& $1 or $& $1')
  expect(fillPlaceholders('Up to {{rate}}%, %{rate}% %{borrow-value}%{none}', values)).toBe(
    'Up to 8.2%, 8.2% x',
  )
  expect(fillPlaceholders('%{later}', values)).toBe('%{later}')
})

test.each([
  ['ru', 'one', [1, 21, 101]],
  ['ru', 'few', [2, 3, 4, 22, 104]],
  ['ru', 'many', [0, 5, 11, 12, 14, 20, 25, 111, 112, -10]],
  ['ru', 'other', [0.5, 1.5, -1]],
  ['ja', 'other', [0, 1, 2]],
  ['en', 'one', [1]],
  ['de', 'other', [0, 2, 1.5]],
])('the plural form in %s is "%s" for %j', (language, form, counts) => {
  expect(counts.map((count) => pluralForm(language, count))).toEqual(counts.map(() => form))
})
