import '@/device/preview/productionBuild'
import { APIError } from '@/core/errors'
import { connectStore } from '@/core/state'
import { EAsyncStorageKey, getAsyncStorage, setAsyncStorage } from '@/core/storage/asyncStorage'
import { endFormerSession } from '@/core/storage/secureStorage'
import { phone } from '@/device/preview/phone'
import { sentryInit } from '@/integrations/monitoring/sentry'

import {
  handleBackgroundMessages,
  handlerPushNotification,
  redirectFromPushNotification,
  schedulePushRegistration,
} from './push'

const mockNavigate = jest.fn()
jest.mock('expo-router', () => ({
  router: {
    canDismiss: () => false,
    dismissTo: (route: string) => mockNavigate(route),
    navigate: (route: string) => mockNavigate(route),
  },
}))

const authStore: { userId: string | null } = { userId: null }
const applicationStore = { signedInAreaOpen: false, screenCovered: false, maintenance: { active: false } }
const upload = jest.fn()
const alert = jest.fn()

const later = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds)
const message = (link: string) => ({ messageId: link, notification: { title: 'Velmo' }, data: { link } })

/** The signed-in area opens for a user and stays open for a while. */
async function open(userId: string) {
  authStore.userId = userId
  schedulePushRegistration({ upload, alert })
  await later(4000)
}

function reports() {
  return phone.calls({ service: 'sentry', operation: 'captureMessage' })
}

beforeAll(() => {
  connectStore({ dispatch: jest.fn(), getState: () => ({ authStore, applicationStore }) } as never)
  sentryInit()
  handleBackgroundMessages()
  handlerPushNotification()
})
beforeEach(() => {
  jest.useFakeTimers()
  endFormerSession()
  mockNavigate.mockReset()
  upload.mockReset()
  phone.clearCalls()
  phone.set({ faults: {}, permissions: { camera: 'granted', notifications: 'granted' } })
})
afterEach(() => jest.useRealTimers())

test('taps wait until nothing covers the signed-in area; the last one opens there, once', async () => {
  authStore.userId = 'anna'
  phone.send({ type: 'tap', message: message('/wallet') })
  phone.send({ type: 'tap', message: message('/card') })
  await later(0)
  expect(mockNavigate).not.toHaveBeenCalled()

  Object.assign(applicationStore, { signedInAreaOpen: true, screenCovered: true })
  phone.send({ type: 'tap', message: message('/card') })
  await redirectFromPushNotification()
  expect(mockNavigate).not.toHaveBeenCalled()

  applicationStore.screenCovered = false
  await Promise.all([redirectFromPushNotification(), redirectFromPushNotification()])
  expect(mockNavigate.mock.calls).toEqual([['/card']])

  phone.send({ type: 'tap', message: message('/earn') })
  expect(mockNavigate).toHaveBeenLastCalledWith('/earn')
})

test.each([
  ['anna', 'anna', [['/card']]],
  ['anna', 'ben', []],
  // The phone has forgotten whose it is.
  [null, 'anna', [['/card']]],
])('a tap on a message for %s waits, and with %s opens %j', async (addressee, next, opened) => {
  Object.assign(applicationStore, { signedInAreaOpen: false })
  authStore.userId = addressee
  phone.send({ type: 'tap', message: message('/card') })
  await later(0)
  Object.assign(applicationStore, { signedInAreaOpen: true })
  authStore.userId = next
  await redirectFromPushNotification()
  authStore.userId = 'anna'
  await redirectFromPushNotification()
  expect(mockNavigate.mock.calls).toEqual(opened)
})

test('a stored link that cannot be opened is forgotten', async () => {
  await setAsyncStorage(EAsyncStorageKey.initialUrl, '/nowhere')
  mockNavigate.mockImplementation(() => {
    throw new Error('no such screen')
  })
  await redirectFromPushNotification()
  expect(mockNavigate).toHaveBeenCalledTimes(1)
  expect(await getAsyncStorage(EAsyncStorageKey.initialUrl)).toBeNull()
})

test('messages are shown in front and in the background; those without a text are not for the user', async () => {
  phone.send({ type: 'push', message: message('/wallet') })
  phone.send({ type: 'background' })
  phone.send({ type: 'push', message: message('/card') })
  phone.send({ type: 'push', message: { messageId: 'silent', data: { sync: '1' } } })
  phone.send({ type: 'foreground' })
  await later(0)
  expect(phone.state().notifications.map(({ id }) => id)).toEqual(['/wallet', '/card'])
})

test('a user is registered once in a session, 3 seconds after the signed-in area has opened', async () => {
  authStore.userId = 'anna'
  schedulePushRegistration({ upload, alert })
  await later(2999)
  expect(upload).not.toHaveBeenCalled()
  await later(100)
  await open('anna')
  const device = 'Velmo/1.4.0 Android/14 (Google Pixel 7)'
  expect(upload.mock.calls).toEqual([[{ token: 'push-7f3a', type: 'android', device }]])
  expect(phone.calls({ service: 'appsFlyer', operation: 'setPushToken' })).toHaveLength(1)
})

test('whoever signs in in the same run is registered, after leaving at first and after signing out', async () => {
  await open('ben')
  expect(upload).toHaveBeenCalledTimes(1)

  endFormerSession()
  authStore.userId = 'cara'
  schedulePushRegistration({ upload, alert })
  endFormerSession()
  authStore.userId = null
  await later(4000)
  expect(upload).toHaveBeenCalledTimes(1)
  await open('cara')
  expect(upload).toHaveBeenCalledTimes(2)

  endFormerSession()
  await open('cara')
  expect(upload).toHaveBeenCalledTimes(3)
})

test('without permission nothing is uploaded or stored', async () => {
  phone.set({ permissions: { camera: 'granted', notifications: 'denied' } })
  await open('dora')
  expect(upload).not.toHaveBeenCalled()
  expect(phone.calls({ service: 'messaging', operation: 'getToken' })).toEqual([])
  expect(phone.calls({ service: 'analytics' })[0]?.arguments[1]).toMatchObject({
    element_name: 'push_disallow',
  })
})

test.each([
  ['push_token_already_exists', 0],
  ['network_error', 0],
  ['internal_error', 1],
])('an upload refused with %s makes %i reports', async (code, count) => {
  upload.mockRejectedValue(new APIError({ code, message: 'Refused.' }))
  await open(code)
  expect(reports()).toHaveLength(count)
})

test.each([
  ['SERVICE_NOT_AVAILABLE', 0],
  ['bad key', 1],
])('a token refused with "%s" makes %i reports', async (text, count) => {
  phone.set({ faults: { 'messaging.getToken': { message: text } } })
  await open(text)
  expect(upload).not.toHaveBeenCalled()
  expect(reports()).toHaveLength(count)
  expect(alert).not.toHaveBeenCalled()
})
