/*
 * Calls the logging functions and reads back what the preview phone recorded for each service. The
 * record is cleared before each test, but module state lives on: Amplitude is started once for
 * all, and the last scroll offset carries from one drag to the next. Because logging is not
 * awaited by its callers, the tests read events through a helper that first lets pending work
 * finish.
 */
import '@/device/preview/productionBuild'
import { phone } from '@/device/preview/phone'

import { initAmplitude } from './amplitude'
import { getScrollAnalyticsData, logAppFirstOpenOnce, logScreenView, setUserIdAnalytics } from './log'
import { loginSuccessfulAnalytics, walletMainAssetTap, walletWithdrawalInitiated } from './taps'

jest.mock('expo-router', () => ({}))

const sinks = ['analytics', 'appsFlyer', 'amplitude']

// Until this has run, trackAmplitude drops its events and the third sink would be missing.
beforeAll(initAmplitude)
beforeEach(() => phone.clearCalls())

/** Service, name and parameters of every event, once all are through. */
async function events() {
  // The timer fires after the pending promise steps, so the sends behind the awaited first service
  // are recorded too.
  await new Promise((resolve) => setTimeout(resolve))
  return phone
    .calls()
    .filter(({ operation }) => operation === 'logEvent' || operation === 'track')
    .map(({ service, arguments: [name, params] }) => ({ service, name, params }))
}

test('an event goes to the three services in their order, language first', async () => {
  walletMainAssetTap('btc')
  const params = { locale: 'en', screen_name: 'wallet_main', element_name: 'asset_row', asset: 'btc' }
  const sent = await events()
  expect(sent).toEqual(sinks.map((service) => ({ service, name: 'element_tapped', params })))
  // toEqual ignores the order of keys; comparing the JSON text shows that the locale really comes
  // first.
  expect(JSON.stringify(sent[0]?.params)).toBe(JSON.stringify(params))
})

test('a service that refuses every event keeps none from the others', async () => {
  phone.set({ faults: { analytics: { message: 'full' } } })
  loginSuccessfulAnalytics('google')
  // The refused call is recorded as well, so all three services appear.
  expect((await events()).map(({ service }) => service)).toEqual(sinks)
  phone.set({ faults: {} })
})

test('product analytics hears of a screen first, and gets no credentials', async () => {
  logScreenView('wallet_search', { query: '?access_token=s3cret' })
  logScreenView('')
  const tracked = (await events()).filter(({ service }) => service === 'amplitude')
  // "screen_view" is tracked at once, while "screen_viewed" waits for app analytics to answer. The
  // empty screen name adds nothing.
  expect(tracked.map(({ name }) => name)).toEqual(['screen_view', 'screen_viewed'])
  expect(JSON.stringify(tracked)).not.toContain('s3cret')
})

test('the amounts of a withdrawal are numbers', async () => {
  walletWithdrawalInitiated({
    asset_type: 'crypto',
    amount: '0.5',
    network: 'BTC',
    fee_estimate: '0.0001',
  })
  walletWithdrawalInitiated({ asset_type: 'fiat', amount: '20', network: 'sepa' })
  const sent = (await events()).filter(({ service }) => service === 'analytics')
  expect(sent.map(({ params }) => params)).toEqual([
    { locale: 'en', asset_type: 'crypto', amount: 0.5, network: 'BTC', fee_estimate: 0.0001 },
    { locale: 'en', asset_type: 'fiat', amount: 20, network: 'sepa' },
  ])
})

test('the first opening is told once for each installation', async () => {
  await logAppFirstOpenOnce()
  await logAppFirstOpenOnce()
  const params = { locale: 'en' }
  // The second call finds the stored mark, so there are three events and not six.
  expect(await events()).toEqual(sinks.map((service) => ({ service, name: 'app_first_open', params })))
})

test('the depth of a drag, in steps', () => {
  const drag = (y: number, height = 2000) =>
    getScrollAnalyticsData({
      nativeEvent: { contentOffset: { y }, contentSize: { height }, layoutMeasurement: { height: 800 } },
    })
  // With 800 of 2000 visible, offset 0 has seen 40% and falls to the 30 step; 700 gives exactly
  // 75%, 1200 gives 100%. Going back to 300 gives 55%, so 50 and "up".
  expect([drag(0), drag(700), drag(1200), drag(300)]).toEqual([
    { depthPercent: 30, direction: 'down' },
    { depthPercent: 75, direction: 'down' },
    { depthPercent: 100, direction: 'down' },
    { depthPercent: 50, direction: 'up' },
  ])
  // Content that just fits cannot scroll, and 800 of 4000 is 20%, below the lowest step.
  expect(drag(0, 800)).toBeNull()
  expect(drag(0, 4000)).toBeNull()
})

test('app analytics knows the user of a production build', async () => {
  await setUserIdAnalytics('100101')
  expect(phone.calls({ operation: 'setUserId' })).toHaveLength(1)
})
