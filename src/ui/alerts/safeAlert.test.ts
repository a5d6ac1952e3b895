import { setLaunchGateOpen, setScreenCovered } from '@/core/applicationSlice'
import { clearAuthStorage } from '@/core/storage/secureStorage'
import { phone } from '@/device/preview/phone'
import { store } from '@/store'

import { lockAlert, safeAlert } from './safeAlert'

const titles = () => phone.dialogs().map(({ title }) => title)

beforeEach(() => {
  phone.send({ type: 'foreground' })
  while (phone.dialogs().length > 0) phone.answer('OK')
})

test('one alert after the other, and what is said already only once', () => {
  safeAlert('offer')
  safeAlert('offer')
  safeAlert('refused', 'Too much.')
  safeAlert('refused', 'Too much.')
  safeAlert('refused', 'Too little.')
  expect(titles()).toEqual(['offer'])

  phone.answer('OK')
  expect(phone.dialogs()).toMatchObject([{ message: 'Too much.' }])
  phone.answer('OK')
  expect(phone.dialogs()).toMatchObject([{ message: 'Too little.' }])
  phone.answer('OK')
  expect(titles()).toEqual([])
})

test('what comes up in the background shows on return', () => {
  phone.send({ type: 'background' })
  safeAlert('first')
  safeAlert('second')
  expect(titles()).toEqual([])

  phone.send({ type: 'foreground' })
  expect(titles()).toEqual(['first'])
  phone.answer('OK')
  expect(titles()).toEqual(['second'])
})

test('an alert left open does not hold back what came up in the background', () => {
  safeAlert('left open')
  phone.send({ type: 'background' })
  safeAlert('from the background')
  phone.send({ type: 'foreground' })
  expect(titles()).toEqual(['left open', 'from the background'])
})

test('an action may raise the next alert, and a failing one blocks nothing', () => {
  const fail = () => {
    safeAlert('from the action')
    throw new Error('no')
  }
  safeAlert('question', 'Sure?', [{ text: 'Go', onPress: fail }])
  phone.answer('Go')
  expect(titles()).toEqual(['from the action'])
})

test('an alert closed without a button makes room for the next one', () => {
  const onDismiss = jest.fn()
  safeAlert('first', undefined, [], { cancelable: true, onDismiss })
  phone.send({ type: 'back' })
  expect(onDismiss).toHaveBeenCalledTimes(1)
  safeAlert('second')
  expect(titles()).toEqual(['second'])
})

test.each([
  ['the gate at launch', setLaunchGateOpen],
  ['the lock', setScreenCovered],
])('under %s only the alerts of the lock show', (_, setCovered) => {
  store.dispatch(setCovered(true))
  safeAlert('of the account')
  lockAlert('of the lock')
  expect(titles()).toEqual(['of the lock'])
  phone.answer('OK')
  store.dispatch(setCovered(false))
  expect(titles()).toEqual(['of the account'])
})

test('an alert that was open when the lock came does nothing, and is asked again afterwards', () => {
  const onPress = jest.fn()
  safeAlert('question', 'Sure?', [{ text: 'OK', onPress }])
  store.dispatch(setScreenCovered(true))
  phone.answer('OK')
  expect(onPress).not.toHaveBeenCalled()
  store.dispatch(setScreenCovered(false))
  phone.answer('OK')
  expect(onPress).toHaveBeenCalledTimes(1)
})

test('what waits under the lock ends with the session', async () => {
  store.dispatch(setScreenCovered(true))
  safeAlert('of the account')
  await clearAuthStorage()
  safeAlert('session expired')
  store.dispatch(setScreenCovered(false))
  expect(titles()).toEqual(['session expired'])
})
