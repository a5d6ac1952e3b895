import { BlockedCloudflareFirewallError } from '@/core/errors'
import type { ErrorEvent } from '@/integrations/sdk/sentry'

import { scrubBreadcrumb, scrubEvent } from './scrub'

const secret = 's3cret'
const jsonWebToken = 'eyJhbGciOi.eyJzdWIiOi.c2lnbmF0dXJl'

function sent(event: Partial<ErrorEvent>, originalException?: unknown) {
  return scrubEvent({ type: undefined, ...event }, { originalException })
}

test.each<[string, Partial<ErrorEvent>]>([
  ['message', { message: `GET /start?access_token=${secret}&x=1 failed` }],
  ['address', { request: { url: `https://velmo.example/reset?token=${secret}` } }],
  ['link in a link', { request: { url: `/_resolve?to=%2Freset%2F%3Ftoken%3D${secret}%26x%3D1` } }],
  ['query as text', { request: { query_string: `token=${secret}` } }],
  ['query as record', { request: { query_string: { token: secret } } }],
  ['query as pairs', { request: { query_string: [['Token', secret]] } }],
  [
    'headers, cookies and body of a request',
    {
      request: { headers: { Any: secret }, cookies: { any: secret }, data: { password: secret } },
    },
  ],
  ['headers of an answer', { contexts: { response: { headers: { 'Set-Cookie': secret } } } }],
  [
    'session id deep in the extra data',
    { extra: { error: { config: [{ headers: { 'X-VL-SID': secret } }] } } },
  ],
  ['tags', { tags: { authorization: secret } }],
  ['exception', { exception: { values: [{ value: `at ?refresh_token=${secret}` }] } }],
  [
    'stack frame',
    {
      exception: { values: [{ stacktrace: { frames: [{ filename: `index.js?id_token=${secret}` }] } }] },
    },
  ],
  ['thread', { threads: { values: [{ stacktrace: { frames: [{ abs_path: `/?token=${secret}` }] } }] } }],
  [
    'breadcrumb',
    {
      breadcrumbs: [
        {
          message: `?token=${secret}`,
          data: { to: `/tfa?token=${secret}`, request_headers: { Any: secret } },
        },
      ],
    },
  ],
])('no secret leaves in: %s', (_, event) => {
  const text = JSON.stringify(sent(event))
  expect(text).not.toContain(secret)
  expect(text).toMatch(/Filtered|"request":\{\}/)
})

test('everything else stays readable', () => {
  const error = new Error('boom')
  const event = {
    message: `Answer with ${jsonWebToken} for code=1234`,
    tags: { operation: 'push' },
    extra: { list: [1, null, 'text'] },
    request: { url: '/api/account/login?lang=de', method: 'POST' },
  }
  expect(sent(event, error)).toMatchObject({ ...event, message: 'Answer with [Filtered] for code=1234' })
})

test.each([
  ['a firewall page', new BlockedCloudflareFirewallError(), {}, false],
  ['a fetch without connection', new Error('[remoteConfig/failure] Code=-1009'), {}, false],
  ['the same, known by its text alone', undefined, '[remoteConfig/failure] Code=-1001', false],
  ['another remote-configuration failure', new Error('[remoteConfig/failure] Code=7'), {}, true],
  ['the code without the service', new Error('Code=-1009'), {}, true],
])('%s', (_, error, value, reported) => {
  const exception = typeof value === 'string' ? { values: [{ value }] } : undefined
  expect(sent({ exception }, error) !== null).toBe(reported)
})

test('a breadcrumb without data or message passes', () => {
  expect(scrubBreadcrumb({ category: 'touch' })).toEqual({ category: 'touch' })
})
