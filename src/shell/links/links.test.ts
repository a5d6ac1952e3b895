import { setScreenCovered, setSignedInAreaOpen } from '@/core/applicationSlice'
import { getStartingUrlAsyncStorage } from '@/core/storage/asyncStorage'
import { phone } from '@/device/preview/phone'
import { clear, set } from '@/session/authSlice'
import { store } from '@/store'

import { redirectSystemPath } from './redirectSystemPath'
import { getLoggedOutLink } from './signedOutLink'

beforeEach(() => {
  phone.reset()
  phone.set({
    build: { app: { scheme: 'velmo', appsFlyerUrl: 'https://go.velmo.example', appsFlyerPrefix: 'app' } },
  })
})

test.each([
  [
    'https://go.velmo.example/app/depositList?asset=btc',
    false,
    '/wallet-currencies-list/?type=deposit&asset=btc',
  ],
  ['https://go.velmo.example/deposit?asset=btc', false, '/deposit/?asset=btc'],
  ['https://go.velmo.example/app/deposit/', false, '/'],
  ['https://go.velmo.example/app/constructor', false, '/'],
  ['https://go.velmo.example/app/reset?setup=true', false, '/'],
  ['velmo://wallet/history', false, '/wallet/history'],
  ['velmo://wallet?__expo_url=velmo%3A%2F%2Fcard', false, '/wallet?__expo_url=velmo%3A%2F%2Fcard'],
  ['velmo://asset/btc%2F..%2Fcard', false, '/'],
  ['https://elsewhere.example/deposit', false, '/deposit'],
  ['velmo://wallet/history', true, '/_resolve?raw=velmo%3A%2F%2Fwallet%2Fhistory'],
  [
    'https://go.velmo.example/app/reset?token=abc',
    true,
    `/_resolve?to=${encodeURIComponent('/reset-password/?token=abc')}`,
  ],
  ['https://go.velmo.example/app/unknown', true, '/_resolve'],
  ['velmo://settings/', true, '/_resolve?to=%2Fsettings%2F'],
  ['https://elsewhere.example/deposit', true, '/_resolve?to=%2Fdeposit'],
  ['https://elsewhere.example/asset/btc%2F..%2Fcard', true, '/home'],
  ['velmo://sign-up/?referrer=r1', true, '/sign-up/?referrer=r1'],
  ['velmo:///', true, '/home'],
  ['https://elsewhere.example/_resolve?to=%2Fdeposit%3Fasset%3Dbtc', false, '/deposit?asset=btc'],
  ['velmo:///_resolve?to=%2Fdeposit', true, '/_resolve?to=%2Fdeposit'],
  ['https://elsewhere.example/_resolve?to=%2F%2Fevil.example', true, '/_resolve'],
])('%s (starts the app: %s) opens %s', async (path, initial, opened) => {
  store.dispatch(set({ loggedIn: true }))
  store.dispatch(setSignedInAreaOpen(true))
  expect(await redirectSystemPath({ path, initial })).toBe(opened)
})

test.each([
  ['velmo://sign-up?referrer=r1', '/sign-up?referrer=r1', null],
  ['https://go.velmo.example/app/reset?token=abc', '/reset-password/?token=abc', null],
  [
    'https://elsewhere.example/_resolve?to=%2Freset-password%2F%3Ftoken%3Dabc',
    '/reset-password/?token=abc',
    null,
  ],
  ['velmo://callback/?id_token=google-fred', '', null],
  ['velmo://wallet/history?id_token=abc', '', null],
  ['velmo://wallet/history?tab=transfers', '', '/wallet/history?tab=transfers'],
  ['https://go.velmo.example/app/staking', '', '/earn/?tab=staking'],
])('signed out, %s opens "%s" and %s waits', async (path, opened, kept) => {
  store.dispatch(clear())
  expect(await redirectSystemPath({ path, initial: false })).toBe(opened)
  expect(await getStartingUrlAsyncStorage()).toBe(kept)
})

test.each([
  ['/reset-password/?token=abc', { pathname: '/reset-password', params: { token: 'abc' } }],
  ['/sign-up/?referrer=r1', { pathname: '/sign-up', params: { referrer: 'r1' } }],
  ['/wallet/history/?token=', undefined],
])('a signed-out visitor with %s', (target, link) => {
  expect(getLoggedOutLink(target)).toEqual(link)
})

test.each([
  ['velmo://settings/language', '/settings/language'],
  ['velmo://settings/', '/settings/'],
  ['https://elsewhere.example/deposit?asset=btc', '/deposit?asset=btc'],
  ['https://go.velmo.example/app/verification', '/verification/'],
  ['velmo://callback/?id_token=google-fred', null],
  ['velmo://asset/btc%2F..%2Fcard', null],
])('under the lock %s opens nothing, and %s waits', async (path, kept) => {
  store.dispatch(set({ loggedIn: true }))
  store.dispatch(setScreenCovered(true))
  expect(await redirectSystemPath({ path, initial: false })).toBe('')
  expect(await getStartingUrlAsyncStorage()).toBe(kept)
})
