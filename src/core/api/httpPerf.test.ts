import { answerRequests } from '@/device/preview/answerRequests'
import { phone } from '@/device/preview/phone'
import type { AccountRecord } from '@/session/accountRecord'
import { clear, set } from '@/session/authSlice'
import { store } from '@/store'

import { httpClient } from './httpClient'
import { httpPerf, setHttpMetricFactory } from './httpPerf'
import { setDataAsyncStorage } from '../storage/asyncStorage'

const metric = {
  putAttribute: jest.fn(),
  setHttpResponseCode: jest.fn(),
  setResponseContentType: jest.fn(),
  start: jest.fn().mockResolvedValue(null),
  stop: jest.fn().mockResolvedValue(null),
}
const factory = jest.fn(() => metric)

beforeEach(() => {
  phone.reset()
  jest.clearAllMocks()
  setHttpMetricFactory(factory)
  httpPerf(httpClient)
})

const settled = () => new Promise((resolve) => setTimeout(resolve))

test('measures each request once, with the user and the answer', async () => {
  store.dispatch(set({ userId: '100101' }))
  answerRequests(() => ({ status: 404, headers: { 'content-type': 'text/html' } }))
  await httpClient.post('/api/x?access_token=secret').catch(() => undefined)
  await settled()

  expect(factory.mock.calls).toEqual([['/api/x?access_token=[Filtered]', 'POST']])
  expect(metric.putAttribute.mock.calls).toEqual([['userId', '100101']])
  expect(metric.setHttpResponseCode.mock.calls).toEqual([[404]])
  expect(metric.setResponseContentType.mock.calls).toEqual([['text/html']])
  expect(metric.stop).toHaveBeenCalledTimes(1)
})

test('knows the user of the last run before the store does', async () => {
  store.dispatch(clear())
  await setDataAsyncStorage({ account: { id: '100102' } as AccountRecord })
  await httpClient.get('/api/x').catch(() => undefined)
  await settled()
  expect(metric.putAttribute.mock.calls).toEqual([['userId', '100102']])
})

test('a request without an answer ends its measurement too', async () => {
  await httpClient.get('/api/x').catch(() => undefined)
  await settled()
  expect(metric.stop).toHaveBeenCalledTimes(1)
  expect(metric.setHttpResponseCode).not.toHaveBeenCalled()
})

test.each([
  ['fails', () => Promise.reject(new Error('no service'))],
  ['hangs', () => new Promise(() => {})],
])('a service that %s holds up no request', async (_, start) => {
  metric.start.mockImplementationOnce(start)
  answerRequests(() => ({ body: { ok: true } }))
  expect((await httpClient.get('/api/x')).data).toEqual({ ok: true })
})
