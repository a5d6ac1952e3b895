/*
 * Without the production build import, setUserIdAnalytics returns at its environment check and
 * calls no service.
 */
import { phone } from '@/device/preview/phone'

import { setUserIdAnalytics } from './log'

jest.mock('expo-router', () => ({}))

test('app analytics never learns who tries a build before its release', async () => {
  await setUserIdAnalytics('100101')
  expect(phone.calls({ service: 'analytics' })).toEqual([])
})
