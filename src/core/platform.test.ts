/*
 * Checks the device name that brand and model give together, in the user agent and in the
 * AppsFlyer fields.
 */
import type * as Platform from './platform'

test.each([
  ['Google', 'Pixel 7', 'Google Pixel 7'],
  ['samsung', 'SM-G991B', 'samsung SM-G991B'],
  ['samsung', 'Samsung Galaxy', 'Samsung Galaxy'],
  ['samsung', '', 'samsung'],
])('a %s "%s" is called %s', (brand, model, name) => {
  // The module computes its constants while it loads, so each case needs an empty registry and its
  // mock before the require.
  jest.resetModules()
  jest.doMock('@/device/deviceInfo', () => ({
    deviceInfo: { brand, model, systemName: 'Android', systemVersion: '14', appVersion: '1.4.0' },
  }))
  const platform = jest.requireActual<typeof Platform>('./platform')
  expect(platform.UserAgent).toBe(`Velmo/1.4.0 Android/14 (${name})`)
  expect(platform.deviceInfoForAppsFlyer()).toMatchObject({
    device_brand: brand,
    device_name: model || brand,
  })
})
