import { phone } from '@/device/preview/phone'

import { openProvisioningLinkOrAuthenticator } from './openAuthenticator'

const KEY = 'otpauth://totp/Velmo?secret=JBSW'

test.each([
  [['otpauth', 'market'], [KEY]],
  [['market'], [KEY, 'market://store.test/app']],
  [['https'], [KEY, 'market://store.test/app', 'https://store.test/app']],
])('a phone that opens %j is asked for %j', async (schemes, addresses) => {
  phone.reset()
  phone.set({
    schemes,
    answers: { links: 'Close' },
    build: { app: { authenticatorAndroidStorePath: 'store.test/app' } },
  })
  await openProvisioningLinkOrAuthenticator(KEY)
  expect(phone.calls({ service: 'links' }).map((call) => call.arguments[0])).toEqual(addresses)
})
