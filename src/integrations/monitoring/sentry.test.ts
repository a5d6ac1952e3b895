import { phone } from '@/device/preview/phone'

beforeEach(() => {
  phone.reset()
  jest.resetModules()
})

test('reports leave through the hooks, with the device and without secrets', async () => {
  phone.set({ build: { api: { prod: true }, app: { sentryDsn: 'https://key@errors.example/1' } } })
  const restarted = await restart()
  restarted.sentryInit()
  restarted.sentryAddBreadcrumb('(app)/(root)/(tabs)/wallet')
  restarted.sentry.captureException(new Error('GET /?token=s3cret'), { tags: { operation: 'push' } })
  await Promise.resolve()

  const [init] = restarted.phone.calls({ operation: 'init' })
  expect(init?.arguments[0]).toMatchObject({ environment: 'production', debug: false, enableNative: false })
  expect(restarted.phone.calls({ operation: 'addBreadcrumb' })[0]?.arguments).toEqual([
    { category: 'screen', message: 'current screen - (app)/(root)/(tabs)/wallet', level: 'info' },
  ])
  expect(restarted.phone.calls({ operation: 'captureException' })[0]?.arguments[0]).toMatchObject({
    exception: { values: [{ value: 'GET /?token=[Filtered]' }] },
    tags: { operation: 'push' },
    contexts: { device: { model: 'Google Pixel 7' }, os: { name: 'Android', version: '14' } },
  })
})

test('without an address for reports nothing starts, and nothing fails', async () => {
  const { phone, sentryInit, sentry, sentrySetUser } = await restart()
  sentryInit()
  sentrySetUser({ id: '1' })
  sentry.captureMessage('lost', 'error')
  await Promise.resolve()
  expect(phone.calls({ service: 'sentry' })).toEqual([])
})
