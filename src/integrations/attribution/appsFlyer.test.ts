/*
 * Starts attribution once on the preview phone and lets all tests share that start. The user id
 * and a question about the installation come before it, to show that neither is lost by being
 * early. Later tests send deep links and conversion data as the service would, then look at
 * storage, listeners and navigation.
 */
import '@/device/preview/productionBuild'
import { connectStore } from '@/core/state'
import { getStartingUrlAsyncStorage, getTransactionIdAsyncStorage } from '@/core/storage/asyncStorage'
import { phone } from '@/device/preview/phone'
import { initAmplitude } from '@/integrations/analytics/amplitude'

import * as attribution from './appsFlyer'

const mockNavigate = jest.fn()
// The wrapper looks up mockNavigate only when called; the factory may run before that constant is
// set.
jest.mock('expo-router', () => ({ router: { navigate: (...target: unknown[]) => mockNavigate(...target) } }))

const dispatch = jest.fn()
const authStore = { loggedIn: false }
/**
 * Gives storage writes and asynchronous listeners time to finish before a test looks at the
 * result.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve, 5))

let askedBeforeStart: Promise<unknown>

beforeAll(async () => {
  connectStore({ dispatch, getState: () => ({ authStore }) } as never)
  await initAmplitude()
  attribution.appsFlyerSetUserId('100101')
  // Kept as a promise and not awaited, because the start comes only afterwards.
  askedBeforeStart = attribution.getAFInfo()
  // Drops the calls made so far, so the record begins with those of the start.
  phone.clearCalls()
  await attribution.initAppsFlyerSDK()
})

test('the session starts once the service is ready, with the user and the ids of product analytics', () => {
  const calls = phone.calls({ service: 'appsFlyer' })
  // The exact order matters: the deep link listener is in place before init, and the ids and the
  // user are set before the session starts.
  expect(calls.map(({ operation }) => operation)).toEqual([
    'onDeepLink',
    'init',
    'onConversion',
    'onReady',
    'setCustomData',
    'setCustomerId',
    'start',
    'getInstallId',
  ])
  expect(calls[1]?.arguments).toEqual([
    { devKey: 'attribution-key', appId: 'com.velmo.app.live', debug: false },
  ])
  // getAmplitudeIds gives the session id as a number, but it is handed over as text.
  expect(calls[4]?.arguments[0]).toEqual({
    AmplitudeDeviceId: expect.any(String),
    AmplitudeSessionId: expect.any(String),
  })
  expect(calls[5]?.arguments).toEqual(['100101'])
})

test('a link is stored before its listeners hear of it', async () => {
  const seen: unknown[] = []
  const stop = attribution.subscribeToDeepLink(async ({ deepLink }) => {
    // Storage is read inside the listener, which shows that the path was already written when the
    // listener ran.
    seen.push([deepLink?.tid, await getStartingUrlAsyncStorage()])
  })
  phone.send({ type: 'deepLink', deepLink: { deep_link_value: 'card_settings', tid: 't1' } })
  await settled()
  phone.send({ type: 'deepLink', deepLink: { tid: 't2' } })
  await settled()
  // "card_settings" is stored as the path "card/settings". The second link names no target, so
  // that path stays while the transaction id becomes "t2".
  expect(seen).toEqual([
    ['t1', 'card/settings'],
    ['t2', 'card/settings'],
  ])
  expect(await getTransactionIdAsyncStorage()).toBe('t2')
  stop()
})

test.each([
  ['a first launch through a friend', {}, true],
  ['a later launch', { is_first_launch: false }, false],
  ['a flag that is a text', { is_first_launch: 'true' }, false],
  ['an install that nobody brought', { af_status: 'Organic' }, false],
  ['an install without a code', { referrer: '' }, false],
])('%s', async (_, change, opens) => {
  mockNavigate.mockClear()
  // Each row overrides one field of a record that would open the sign-up, so a refusal is due to
  // that field alone.
  const data = { is_first_launch: true, af_status: 'Non-organic', referrer: 'IRIS109', ...change }
  phone.send({ type: 'conversion', data })
  await settled()
  expect(mockNavigate.mock.calls).toEqual(
    opens ? [[{ pathname: '/sign-up', params: { referrer: 'IRIS109' } }]] : [],
  )
})

test('the referral link carries the code as a form would', () => {
  // The space becomes "+" and "&" becomes "%26"; a bare "&" would end the code and begin another
  // parameter.
  expect(attribution.generateAppsFlyerReferralLink({ referralCode: 'A B&C' })).toBe(
    'https://links.velmo.example/go/ref?referrer=A+B%26C',
  )
})

test('the back end learns which installation this is, also when that is asked before the start', async () => {
  expect(await askedBeforeStart).toEqual({
    appsflyer_id: '1733-1',
    app_id: 'com.velmo.app.live',
    att_status: 3,
    ma_id: expect.any(String),
    os_name: 'Android',
    os_version: '14',
    device_name: 'Pixel 7',
    device_brand: 'Google',
    device_model: 'Google Pixel 7',
  })
})
