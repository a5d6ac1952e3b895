import { phone } from '@/device/preview/phone'
import { productionBuild } from '@/device/preview/productionBuild'
import { sentryInit } from '@/integrations/monitoring/sentry'

import * as chat from './intercom'

const { BiometricGate, LockScreen } = chat.IntercomVisibilitySource

const anna = {
  userId: '100101',
  name: 'Anna Berg',
  email: 'anna@example.com',
  createdAt: 1740816000,
  intercomSignatureAndroid: 'sig-android-100101',
}

/** The operations so far, but for the questions that change nothing. */
function operations() {
  return phone
    .calls({ service: 'intercom' })
    .map(({ operation }) => operation)
    .filter((operation) => operation !== 'isLoggedIn')
}

function reports() {
  return phone.calls({ service: 'sentry', operation: 'captureMessage' }).map((call) => call.arguments[0])
}

beforeAll(sentryInit)
beforeEach(async () => {
  phone.set({ faults: {}, permissions: { camera: 'granted', notifications: 'granted' } })
  await chat.intercomLogout()
  phone.clearCalls()
})

test('a visitor and a user who come at once are logged in one after the other', async () => {
  await Promise.all([chat.configureIntercom(undefined, 'de'), chat.configureIntercom(anna, 'de')])
  expect(operations()).toEqual([
    'loginUnidentified',
    'updateUser',
    'logout',
    'setUserHash',
    'loginUser',
    'updateUser',
    'sendToken',
  ])
  expect(phone.state().chat).toMatchObject({ user: '100101', language: 'de' })
  expect(phone.calls({ operation: 'updateUser' })[1]?.arguments).toEqual([
    { name: 'Anna Berg', signed_up_at: 1740816000, languageOverride: 'de' },
  ])
})

test('a user who is logged in already stays so', async () => {
  await chat.configureIntercom(anna)
  phone.clearCalls()
  phone.set({ permissions: { camera: 'granted', notifications: 'denied' } })
  await chat.configureIntercom(anna)
  expect(operations()).toEqual(['setUserHash', 'updateUser'])
})

test('a failed login is reported, and the chat still opens', async () => {
  phone.set({ faults: { 'intercom.loginUser': { message: 'refused', code: '401' } } })
  const dispatch = jest.fn()
  await Promise.all([chat.configureIntercom(anna), chat.intercomDisplayMessenger(dispatch)])
  expect(reports()).toEqual([
    expect.objectContaining({
      message: 'Error configuring user in Intercom: refused',
      level: 'error',
      extra: expect.objectContaining({ code: '401', domain: 'intercom' }),
    }),
  ])
  expect(operations().at(-1)).toBe('present')
  expect(dispatch).toHaveBeenCalledWith(expect.objectContaining({ payload: true }))
  phone.answer('Close')
})

test('a user whose sign-out was refused still finds the chat', async () => {
  await chat.configureIntercom(anna)
  await chat.intercomLogout()
  await chat.intercomDisplayMessenger(jest.fn())
  expect(phone.state().chat.user).toBe('100101')
  phone.answer('Close')
})

test('a chat that cannot open does not count as one in front', async () => {
  phone.set({ faults: { 'intercom.present': { message: 'no activity' } } })
  const dispatch = jest.fn()
  await expect(chat.intercomDisplayChat(dispatch)).rejects.toThrow('no activity')
  expect(dispatch.mock.calls.map(([action]) => action.payload)).toEqual([true, false])
})

test('messages show only while the gate is passed and the app is unlocked, or to a visitor', async () => {
  const visible = () => phone.state().chat.visible
  await chat.intercomSetInAppMessageVisibility(BiometricGate, true)
  expect(visible()).toBe(true)
  await chat.intercomSetInAppMessageVisibility(LockScreen, false)
  expect(visible()).toBe(false)
  await chat.intercomSetInAppMessageVisibility(LockScreen, true)
  await chat.intercomLogout()
  expect(visible()).toBe(false)
  await chat.intercomLoginAnonymous()
  expect(visible()).toBe(true)
})

test('somebody locked out may chat as a visitor, unless that fails', async () => {
  await chat.configureIntercom(anna)
  expect(await chat.intercomLoginLockedAnonymous()).toBe(true)
  expect(phone.state().chat.user).toBeNull()
  phone.set({ faults: { intercom: { message: 'down' } } })
  expect(await chat.intercomLoginLockedAnonymous()).toBe(false)
})

test('without a key the chat is silent', async () => {
  phone.set({ build: {} })
  await chat.configureIntercom(anna)
  await chat.intercomDisplayHome(jest.fn())
  await chat.intercomSetInAppMessageVisibility(LockScreen, true)
  expect(phone.calls({ service: 'intercom' })).toEqual([])
  phone.set({ build: productionBuild })
})
