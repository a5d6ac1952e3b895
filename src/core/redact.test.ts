/*
 * Checks which texts lose their credentials, and that copying a nested record neither changes it
 * nor runs for ever.
 */
import { redact, redactString } from './redact'

const token = 'eyJhbGciOi.eyJzdWIi.c2lnbmF0dXJl'

// A code is filtered from 20 characters on, so 19 stay. Names count only at the start or after ?,
// & or #, which spares my_access_token.
test.each([
  ['/callback#access_token=abc&state=7', '/callback#access_token=[Filtered]&state=7'],
  ['ID_TOKEN=abc', 'ID_TOKEN=[Filtered]'],
  [`?CODE=${'x'.repeat(20)}`, '?code=[Filtered]'],
  [`?code=${'x'.repeat(19)}`, `?code=${'x'.repeat(19)}`],
  ['?my_access_token=abc&authorization=', '?my_access_token=abc&authorization='],
  [`token ${token} was refused`, 'token [Filtered] was refused'],
  ['aaa.bbb.ccc', 'aaa.bbb.ccc'],
])('%s', (text, redacted) => {
  expect(redactString(text)).toBe(redacted)
})

test('redacts texts at any depth and leaves the original alone', () => {
  const event = { id: 7, user: null, trail: [{ url: '?id_token=abc' }, true] }
  expect(redact(event)).toEqual({ id: 7, user: null, trail: [{ url: '?id_token=[Filtered]' }, true] })
  expect(event.trail[0]).toEqual({ url: '?id_token=abc' })
})

test('a record that contains itself does not hang the report', () => {
  const event: Record<string, unknown> = { name: 'loop' }
  // The copy tracks the parents on its path, so the inner reference becomes the marker.
  event.self = event
  expect(redact(event)).toEqual({ name: 'loop', self: '[Circular]' })
})
