import { phone } from '@/device/preview/phone'
import { productionBuild } from '@/device/preview/productionBuild'

import { sentry, sentryAddBreadcrumb, sentryInit, sentrySetUser } from './sentry'

test('without an address for reports nothing starts, and nothing fails', async () => {
  phone.set({ build: {} })
  sentryInit()
  sentrySetUser({ id: '1' })
  sentry.captureMessage('lost', 'error')
  await Promise.resolve()
  expect(phone.calls({ service: 'sentry' })).toEqual([])
})

test('reports leave through the hooks, with the device and without secrets', async () => {
  phone.set({ build: productionBuild })
  sentryInit()
  sentryAddBreadcrumb('(app)/(root)/(tabs)/wallet')
  sentry.captureException(new Error('GET /?token=s3cret'), { tags: { operation: 'push' } })
  await Promise.resolve()

  const [init] = phone.calls({ operation: 'init' })
  expect(init?.arguments[0]).toMatchObject({ environment: 'production', debug: false, enableNative: false })
  expect(phone.calls({ operation: 'addBreadcrumb' })[0]?.arguments).toEqual([
    { category: 'screen', message: 'current screen - (app)/(root)/(tabs)/wallet', level: 'info' },
  ])
  expect(phone.calls({ operation: 'captureException' })[0]?.arguments[0]).toMatchObject({
    exception: { values: [{ value: 'GET /?token=[Filtered]' }] },
    tags: { operation: 'push' },
    contexts: { device: { model: 'Google Pixel 7' }, os: { name: 'Android', version: '14' } },
  })
})
