/*
 * Describes one fixed phone, whatever machine the preview runs on; only the advertising id goes
 * through call.
 */
import type { DeviceInfo } from '@/device/deviceInfo'
import { call } from '@/device/preview/call'

export const deviceInfo: DeviceInfo = {
  brand: 'Google',
  model: 'Pixel 7',
  systemName: 'Android',
  systemVersion: '14',
  appVersion: '1.4.0',
  buildVersion: '1',
  apiLevel: 34,
  advertisingId: () => call('deviceInfo', 'advertisingId', [], () => '38400000-8cf0-11bd-b23e-10b96e40000d'),
}
