import { formatSortCode, getInitials, isHasContentInObject, maskEmail, noWhiteSpaces } from './text'

test.each([
  ['ben@example.com', 'b***@example.com'],
  ['a@b@c', 'a***@b'],
  ['@example.com', '@example.com'],
  ['ben', 'ben'],
  [undefined, ''],
])('masks %s', (email, masked) => {
  expect(maskEmail(email)).toBe(masked)
})

test.each([
  ['601613', '60-16-13'],
  ['60161', '60-16-1'],
  ['60-16-13', '60-16-13'],
  ['6016131', '60-16-13-1'],
])('writes the sort code %s', (code, written) => {
  expect(formatSortCode(code)).toBe(written)
})

test('reads bank codes and names as people type them', () => {
  expect(noWhiteSpaces('DE89 3704-0044.0532 é')).toBe('DE89370400440532')
  expect(getInitials('  anna maria berg ')).toBe('AM')
  expect(getInitials('')).toBe('')
})

test('only records have content', () => {
  expect([{}, [1], new Date(), null, 'text', { a: 1 }].map(isHasContentInObject)).toEqual([
    false,
    false,
    false,
    false,
    false,
    true,
  ])
})
