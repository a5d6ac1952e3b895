import { router } from 'expo-router'

import { setScreenCovered, setSignedInAreaOpen } from '@/core/applicationSlice'
import { keepLink } from '@/core/links/keptLinks'
import { getStartingUrlAsyncStorage } from '@/core/storage/asyncStorage'
import { phone } from '@/device/preview/phone'
import { set } from '@/session/authSlice'
import { store } from '@/store'

import { openDeepLinking, openReportedLink } from './openDeepLinking'
import { redirectSystemPath } from './redirectSystemPath'

const push = jest.spyOn(router, 'push').mockImplementation(() => {})
const { dispatch } = store

beforeEach(() => {
  phone.reset()
  phone.set({
    build: { app: { scheme: 'velmo', appsFlyerUrl: 'https://links.velmo.test', appsFlyerPrefix: 'go' } },
  })
  dispatch(set({ loggedIn: true }))
  dispatch(setSignedInAreaOpen(true))
  push.mockClear()
})

test('a kept link opens once, also when the attribution service names it again', async () => {
  await keepLink('link', '/wallet/history/?tab=transfers')
  await Promise.all([openDeepLinking(dispatch), openDeepLinking(dispatch)])
  await keepLink('link', 'wallet/history')
  await openReportedLink(dispatch)
  expect(push.mock.calls).toEqual([['/wallet/history/?tab=transfers']])
  expect(await getStartingUrlAsyncStorage()).toBeNull()
})

test('of a link that comes while the app runs, the service only adds what the link does not say', async () => {
  const tap = async (path: string) => {
    await redirectSystemPath({ path, initial: false })
    await keepLink('link', 'settings/language')
    await openReportedLink(dispatch)
  }
  await tap('velmo://settings/language')
  expect(push).not.toHaveBeenCalled()
  await tap('https://links.velmo.test/go/unknown')
  expect(push.mock.calls).toEqual([['/settings/language']])
})

test('what is reported under the lock waits, keeps the query of its link, and opens once', async () => {
  dispatch(setScreenCovered(true))
  await redirectSystemPath({ path: 'velmo://deposit?asset=btc', initial: false })
  await keepLink('link', 'deposit')
  await openReportedLink(dispatch)
  expect(push).not.toHaveBeenCalled()

  dispatch(setScreenCovered(false))
  await Promise.all([openDeepLinking(dispatch), openDeepLinking(dispatch)])
  expect(push.mock.calls).toEqual([['/deposit?asset=btc']])
})
