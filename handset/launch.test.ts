import assert from 'node:assert/strict'
import { readdirSync } from 'node:fs'
import { join } from 'node:path'
import { test } from 'node:test'

import { journey } from './support/journey.ts'
import { expoPackages } from './support/linked.ts'
import { anAmount } from './support/setUp.ts'
import { signIn } from './support/signIn.ts'
import { root } from '../scripts/tools.ts'

test('every module of our own is part of the Android build', () => {
  const linked = expoPackages
    .filter(({ projects }) => projects.some(({ modules, packages }) => modules.length + packages.length > 0))
    .map(({ packageName }) => packageName)
  const missing = readdirSync(join(root, 'modules')).filter((name) => !linked.includes(name))
  assert.deepEqual(missing, [])
})

for (const build of ['development', 'production without keys', 'production'] as const) {
  journey(
    `${build}: signs in, shows the total and the wallet, and follows a link after a restart`,
    { build },
    async (handset) => {
      handset.device.notices = ['For the last user']
      let phone = handset.start()
      await signIn(phone, 'ben@example.com', handset)
      await phone.find(anAmount)
      assert.deepEqual(handset.device.notices, [])
      await phone.tap('tab-wallet')
      await phone.find('0.52 BTC')
      assert.ok(phone.calls('ExpoSplashScreen.hide').length, 'The start picture is still up')
      // Without any source of remote values every feature switch stays off.
      if (build !== 'production without keys') await phone.find('tab-earn')

      phone = handset.start({ link: 'velmo://settings/language' })
      await phone.find('Deutsch')
      phone.back()
      await phone.find(anAmount)
    },
  )
}

journey(
  "a friend's link opens the sign-up, and the back button leads to the start",
  { build: 'production' },
  async ({ start }) => {
    const phone = start({ link: 'https://links.example/go/ref?referrer=abc' })
    await phone.find('sign-up-screen')
    phone.back()
    await phone.find('start-screen')
    assert.deepEqual(phone.calls('DeviceEventManager.invokeDefaultBackPressHandler'), [])
  },
)

journey(
  'whatever link starts the app, the tabs are there',
  { build: 'production', signedInAs: 'ben@example.com' },
  async ({ start, device }) => {
    let phone = start({ link: 'velmo://_sitemap/' })
    await phone.find('home-total')
    // A link that still waits when the app ends would go before that of the next launch.
    await phone.until(() => !('url' in device.storage))
    await phone.idle()
    await phone.find('home-total')

    // Longer than the router waits for it.
    device.linkDelay = 300
    phone = start({ link: 'velmo://settings/' })
    await phone.find('settings-screen')
    phone.back()
    await phone.find('home-total')
  },
)

journey(
  'a push message that wakes the closed app finds its task, and asks the server nothing',
  { build: 'production' },
  async ({ start, device }) => {
    const phone = start({ headless: true })
    phone.runTask('ReactNativeFirebaseMessagingHeadlessTask', { data: {} })
    await phone.called('HeadlessJsTaskSupport.notifyTaskFinished')
    await phone.idle()
    assert.deepEqual(device.requests, [])
  },
)

journey('restarts with an update that it finds', { build: 'production' }, async ({ start, device }) => {
  device.update = true
  const phone = start()
  await phone.called('ExpoUpdates.reload')
  assert.equal(phone.calls('ExpoUpdates.fetchUpdateAsync').length, 1)
})
