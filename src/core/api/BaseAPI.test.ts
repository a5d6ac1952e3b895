import { answerRequests, type TestAnswer, type TestRequest } from '@/device/preview/answerRequests'
import { phone } from '@/device/preview/phone'
import { secureStore } from '@/device/secureStore'
import { setLanguage } from '@/i18n/i18n'
import type { AppDispatch } from '@/store'

import { setReporter } from '../reporter'
import { BaseAPI, pathSegment } from './BaseAPI'
import { httpClient } from './httpClient'
import { onSessionLost } from './sessionLost'

class AssetsAPI extends BaseAPI {
  get base() {
    return 'http://localhost/api/assets'
  }

  list() {
    return this.auth_redirect(this.doGet('/list', { page: 2 }))
  }
}

const dispatch = jest.fn()
const open = () => AssetsAPI.open(dispatch as unknown as AppDispatch)
const call = async () => (await open()).list()

const requests: TestRequest[] = []

/** Answers the requests to come, one after another. */
function answers(...queue: TestAnswer[]) {
  answerRequests((request) => {
    requests.push(request)
    return queue.shift() ?? {}
  })
}

const refusal = (code: string) => ({ error: { code, message: 'Refused.' } })
const withSession = (id: string) => ({ headers: { 'x-vl-sid': id } })
const stored = () => Promise.all([secureStore.get('x-vl-sid'), secureStore.get('x-vl-sid-temp')])

beforeEach(() => {
  phone.reset()
  requests.length = 0
  dispatch.mockClear()
  delete httpClient.defaults.headers.common['x-vl-sid']
})

test('sends the path, the query, the present language and the device', async () => {
  answers({ body: { list: [] } }, {})
  expect(await call()).toEqual({ list: [] })
  setLanguage('de')
  await call()
  setLanguage('en')

  expect(requests[0]).toMatchObject({
    path: '/api/assets/list',
    query: { page: '2' },
    headers: { 'x-vl-lang': 'en', 'user-agent': 'Velmo/1.4.0 Android/14 (Google Pixel 7)' },
  })
  expect(requests[1]?.headers['x-vl-lang']).toBe('de')
})

const fresh = { status: 200, ...withSession('new') }
const plain = { status: 200 }
const refused = { status: 400, ...withSession('new'), body: refusal('tfa_required') }

test.each([
  // stored before, answer, stored after: session id and temporary id
  [null, null, fresh, 'new', null],
  [null, null, refused, null, 'new'],
  [null, 'temp', plain, 'temp', null],
  [null, 'temp', fresh, 'new', 'temp'],
  [null, 'temp', refused, null, 'new'],
  ['old', null, fresh, 'new', null],
  ['old', null, refused, 'old', 'new'],
  ['old', 'temp', plain, 'temp', null],
  ['old', 'temp', fresh, 'new', 'temp'],
  ['old', 'temp', refused, 'old', 'new'],
])(
  'session %p, temporary %p: %o leaves %p, %p',
  async (session, temporary, answer, nextSession, nextTemporary) => {
    if (session) await secureStore.set('x-vl-sid', session)
    if (temporary) await secureStore.set('x-vl-sid-temp', temporary)
    answers(answer)
    await call().catch(() => undefined)

    expect(requests[0]?.headers['x-vl-sid']).toBe(session ?? temporary ?? undefined)
    expect(await stored()).toEqual([nextSession, nextTemporary])
  },
)

const page = '<html>Blocked</html>'

test.each<[string, TestAnswer, string | null, string | null]>([
  ['an accepted status only', { status: 202 }, 'unknown_error', null],
  ['a known code', { status: 404, body: refusal('object_doesnt_exists') }, 'object_doesnt_exists', '404'],
  ['a missing page', { status: 404, body: page }, 'not_found', null],
  ['too many requests', { status: 429, body: page }, 'too_many_requests', null],
  ['a captcha', { status: 429, body: refusal('captcha_required') }, 'captcha_required', '429'],
  ['a firewall', { status: 403, body: page }, 'blocked_cloudflare_firewall', null],
  ['a firewall without a page', { status: 503 }, 'blocked_cloudflare_firewall', null],
  ['a refusal with 403', { status: 403, body: refusal('user_disabled') }, 'user_disabled', '403'],
  ['verification', { status: 400, body: refusal('verification_required') }, 'verification_required', null],
  ['a bare server fault', { status: 500, body: {} }, 'unknown_error', null],
  ['a detail text', { status: 400, body: { detail: 'No such field.' } }, null, '400'],
])('tells %s from the others', async (_, answer, code, status) => {
  answers(answer)
  await expect(call()).rejects.toMatchObject({ _: { code: code ?? '', status_code: status ?? '' } })
})

test.each(['Network Error', 'Timeout of 60000ms exceeded'])('%s is a lost connection', async (message) => {
  answerRequests(() => {
    throw new Error(message)
  })
  await expect(call()).rejects.toMatchObject({ _: { code: 'network_error' } })
})

test('a server error without a code is reported', async () => {
  const captureMessage = jest.fn()
  setReporter({ captureMessage, captureException: jest.fn(), addBreadcrumb: jest.fn() })
  answers({ status: 500, body: { detail: 'Out of disk.' } })
  await expect(call()).rejects.toMatchObject({ _: { message: 'Out of disk.' } })
  expect(captureMessage.mock.calls).toEqual([
    ['Unexpected server error with detail field: Out of disk.', 'error'],
  ])
})

test.each([200, 503])('maintenance is never a result, with the status %i either', async (status) => {
  answers({ status, body: { maintenance: true, status: 'maintenance', message: 42 } })
  const probe = jest.fn()
  await call().catch(probe)
  expect(probe).toHaveBeenCalledTimes(1)
})

test('a refused session ends on this phone, and everybody is told', async () => {
  await secureStore.set('x-vl-sid', 'mine')
  await secureStore.set('biometry-seen', 'fingerprint')
  const lost = jest.fn()
  const unsubscribe = onSessionLost(lost)
  answers({ status: 401, body: refusal('not_authenticated') })

  await expect(call()).rejects.toMatchObject({ _: { code: 'not_authenticated' } })
  unsubscribe()
  expect(await stored()).toEqual([null, null])
  expect(httpClient.defaults.headers.common['x-vl-sid']).toBeUndefined()
  expect(await secureStore.get('biometry-seen')).toBe('fingerprint')
  expect(lost).toHaveBeenCalledTimes(1)
  expect(dispatch.mock.calls).toEqual([[{ type: 'auth/clear' }]])
})

test('the late refusal of an earlier session does not end the present one', async () => {
  await secureStore.set('x-vl-sid', 'earlier')
  answerRequests(async () => {
    await secureStore.set('x-vl-sid', 'present')
    return { status: 401, body: refusal('not_authenticated') }
  })
  await expect(call()).rejects.toMatchObject({ _: { code: 'not_authenticated' } })
  expect(await secureStore.get('x-vl-sid')).toBe('present')
  expect(dispatch).not.toHaveBeenCalled()
})

test('only plain names enter a path', () => {
  expect(pathSegment('crd-100_1')).toBe('crd-100_1')
  for (const value of ['', 'a/b', '..', 'a b', 'ä', 7, null]) expect(() => pathSegment(value)).toThrow()
})
