import assert from 'node:assert/strict'

import { journey } from './support/journey.ts'
import { anAmount } from './support/setUp.ts'

const visitor = { build: 'production' } as const
const ben = { ...visitor, signedInAs: 'ben@example.com' }

journey('tells each service who is there, and opens the support chat', ben, async ({ open, device }) => {
  const phone = await open()
  const told = (name: string) => phone.until(() => JSON.stringify(phone.calls(name)).includes('100102'), name)
  await told('NativeRNFBTurboAnalytics.setUserId')
  await told('NativeRNFBTurboCrashlytics.setUserId')
  await told('NativeRNFBTurboPerf.stopHttpMetric')
  await told('RNAppsFlyer.setCustomerUserId')
  await told('IntercomModule.loginUserWithUserAttributes')
  await phone.called('NativeRNFBTurboAnalytics.logEvent')
  await phone.until(() => device.outside.some((host) => host.endsWith('amplitude.com')))

  await phone.tap('chat-button')
  await phone.called('IntercomModule.presentIntercomSpace')
})

journey('an error report names neither sums nor the session', ben, async ({ open, sandbox, device }) => {
  const phone = await open()
  await phone.tap(anAmount)
  const refusal = { error: { code: 'code_of_tomorrow' } }
  await sandbox('POST', 'answers', { path: 'active-sessions', status: 400, body: refusal })
  phone.link('velmo://settings/sessions')
  await phone.answer('OK')
  const report = await phone.until(() => device.reports.find((text) => text.includes('code_of_tomorrow')))
  assert.match(report, /current screen/)
  assert.doesNotMatch(report, anAmount)
  assert.ok(!report.includes(device.secureStorage['x-vl-sid'] ?? ''))
})

journey('registers for push messages, shows one, and follows a tap on it', ben, async ({ open, device }) => {
  device.notices = ['Money has arrived']
  const phone = await open()
  await phone.until(() => device.requests.some((request) => request.endsWith('/push-token')))
  assert.deepEqual(device.notices, ['Money has arrived'])

  const data = { link: '/settings/language' }
  const notification = { title: 'Velmo', body: 'Choose your language' }
  phone.emit('rnfb_messaging_message_received', { messageId: 'm1', notification, data })
  const [identifier, content] = await phone.called('ExpoNotificationScheduler.scheduleNotificationAsync')
  phone.emitFrom('ExpoNotificationsEmitter', 'onDidReceiveNotificationResponse', {
    notification: { request: { identifier, content } },
  })
  await phone.find('Deutsch')
})

journey('a tap on a message outlives the restart with an update', ben, async ({ open, start, device }) => {
  await open().then((phone) => phone.until(() => device.storage.data?.includes('account')))
  device.update = true
  // Longer than a link waits for the attribution service.
  device.downloadTime = 5000
  await start({ tap: { link: '/settings/language' } }).called('ExpoUpdates.reload')

  device.update = false
  await start().find('Deutsch')
})

journey('an attribution link leads to its screen', ben, async ({ start }) => {
  const phone = start({ link: 'https://links.example/go/campaign' })
  await phone.called('RNAppsFlyer.startSdk')
  phone.emit('onDeepLinking', JSON.stringify({ data: { deep_link_value: 'settings_language' } }))
  await phone.find('Deutsch')
})

journey('signs in with Google', visitor, async ({ start }) => {
  const phone = start()
  await phone.tap('start-button-sign-in')
  await phone.tap('social-button-google')
  await phone.find('profile-button')
})

journey('signs in past a captcha', {}, async ({ start, sandbox }) => {
  const refusal = { error: { code: 'captcha_required', message: 'A captcha is required.' } }
  await sandbox('POST', 'answers', { path: 'account/login', status: 429, body: refusal })
  const phone = start()
  await phone.tap('start-button-sign-in')
  await phone.type('sign-in-input-email', 'anna@example.com')
  await phone.type('sign-in-input-password', 'Secret-pass-1')
  await phone.tap('sign-in-button-submit')
  await phone.fire('RNCWebView', 'topMessage', { data: JSON.stringify({ verify: ['token-1'] }) })
  await phone.gone('sign-in-screen')

  const { requests } = await sandbox<{ requests: { body: object }[] }>('GET', 'requests?path=account/login')
  assert.partialDeepStrictEqual(requests.at(-1)?.body, { captcha_token: 'token-1' })
})

// Its library sends events without the two methods that React Native looks for.
const dora = { signedInAs: 'dora@example.com', expectedErrors: /new NativeEventEmitter/ }

journey('opens the identity check, and once more after it was left', dora, async ({ open }) => {
  const phone = await open()
  await phone.tap('banner-kyc')
  await phone.called('SNSMobileSDKModule.launch')
  await phone.find('screen-cover')
  phone.comeBack()
  await phone.until(async () => {
    await phone.tap('banner-kyc')
    await phone.idle()
    return phone.calls('SNSMobileSDKModule.launch').length === 2
  }, 'the second check')
})
