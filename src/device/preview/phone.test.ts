/*
 * Runs the app's adapters against the simulated phone and checks both what the caller gets back
 * and what `phone` reports. A test puts the phone into the state it needs, calls an adapter, and
 * plays the user through `phone.answer` or `phone.send`. A call that opens a dialog is started
 * without `await`, answered, and awaited only then; awaited first, it would never return.
 */
import { create } from 'axios'

import { alerts } from '@/device/alerts'
import { appState } from '@/device/appState'
import { biometrics } from '@/device/biometrics'
import { browser } from '@/device/browser'
import { camera } from '@/device/camera'
import { clipboard } from '@/device/clipboard'
import { links } from '@/device/links'
import { network } from '@/device/network'
import { notifications } from '@/device/notifications'
import { answerRequests } from '@/device/preview/answerRequests'
import { phone } from '@/device/preview/phone'
import { random } from '@/device/random'
import { secureStore } from '@/device/secureStore'
import { share } from '@/device/share'

// Settings, storage and recorded calls live in modules that the tests of this file share, so
// without a reset one test's faults or permissions would reach the next.
beforeEach(() => phone.reset())

/** Lets everything run that waits for a promise. */
const settle = () => new Promise((resolve) => setImmediate(resolve))

describe('calls', () => {
  it('are recorded, oldest first, and found by service and operation', async () => {
    await secureStore.set('x-vl-sid', 'abc')
    await secureStore.get('x-vl-sid')
    await clipboard.getText()
    expect(phone.calls({ service: 'secureStore' }).map(({ operation }) => operation)).toEqual(['set', 'get'])
    expect(phone.calls({ operation: 'set' })[0]?.arguments).toEqual(['x-vl-sid', 'abc'])
  })

  // `shared` stands twice in the list but not inside itself, so both places must be recorded in
  // full. Only a true cycle may be cut. The fourth recorded argument is `{}` although the call
  // gives three.
  it('leave out functions and a record inside itself', () => {
    const onPress = () => {}
    const shared = { text: 'OK', onPress }
    alerts.show('Title', 'Message', [shared, shared])
    expect(phone.calls({ service: 'alerts' })[0]?.arguments).toEqual([
      'Title',
      'Message',
      [{ text: 'OK' }, { text: 'OK' }],
      {},
    ])
  })

  it('fail or hang where a fault is set, the operation before the service', async () => {
    // `set` has no fault of its own and takes that of the service; `get` finds `secureStore.get`
    // first and hangs.
    phone.set({ faults: { secureStore: { message: 'locked', code: 'E1' }, 'secureStore.get': 'hang' } })
    await expect(secureStore.set('a', 'b')).rejects.toMatchObject({ message: 'locked', code: 'E1' })
    // A promise that never settles cannot be awaited. One mock takes both outcomes, and `settle`
    // gives either of them time to arrive.
    const answered = jest.fn()
    void secureStore.get('a').then(answered, answered)
    await settle()
    expect(answered).not.toHaveBeenCalled()
  })
})

describe('dialogs', () => {
  it('wait for an answer, the topmost first', async () => {
    phone.set({ biometrics: 'fingerprint' })
    const passed = biometrics.prompt({ message: 'Unlock', fallbackLabel: 'PIN', cancelLabel: 'Cancel' })
    const pressed = jest.fn()
    alerts.show('Sure?', undefined, [{ text: 'No' }, { text: 'Yes', onPress: pressed }])
    // The topmost dialog is the last in the list, so "Sure?" is asked first. "Pass" belongs to
    // "Unlock" beneath it, and therefore throws without closing anything; after "Yes" the same
    // answer fits.
    expect(phone.dialogs().map(({ title }) => title)).toEqual(['Unlock', 'Sure?'])
    expect(() => phone.answer('Pass')).toThrow('no choice "Pass"')
    phone.answer('Yes')
    phone.answer('Pass')
    expect(pressed).toHaveBeenCalledTimes(1)
    await expect(passed).resolves.toBe(true)
    expect(() => phone.answer('Pass')).toThrow('No dialog is open')
  })

  it('are answered at once where a choice is set', async () => {
    phone.set({ answers: { share: 'Dismiss' } })
    // This can be awaited directly because no dialog opens; without the preset answer it would
    // wait for one.
    await expect(share.text('Hello')).resolves.toBeUndefined()
    expect(phone.dialogs()).toEqual([])
  })

  it('are closed by the back button only when they may be', () => {
    const onDismiss = jest.fn()
    // "Stays" is not cancelable and survives the first back press. "Goes" makes two dialogs, and
    // the second press takes only that one, so the count is 1 both times.
    alerts.show('Stays')
    phone.send({ type: 'back' })
    expect(phone.dialogs()).toHaveLength(1)
    alerts.show('Goes', undefined, undefined, { cancelable: true, onDismiss })
    phone.send({ type: 'back' })
    expect(phone.dialogs()).toHaveLength(1)
    expect(onDismiss).toHaveBeenCalledTimes(1)
  })
})

it('puts the app into the background while another screen is in front of it', async () => {
  const heard: string[] = []
  const stop = appState.onChange((activity) => heard.push(activity))
  // Kept as a promise, since it resolves only when "Close" is answered below.
  const back = browser.open('https://velmo.test/help')
  await settle()
  expect(appState.current()).toBe('background')
  phone.answer('Close')
  await back
  expect(heard).toEqual(['background', 'active'])

  // An alert and the biometric prompt are no other screen.
  alerts.show('Title')
  // The count stays at the two changes that the browser caused.
  phone.answer('OK')
  expect(heard).toHaveLength(2)
  stop()
})

it('asks for a permission once and keeps the answer', async () => {
  phone.set({ permissions: { camera: 'ask', notifications: 'granted' } })
  const asked = camera.requestPermission()
  // Lets the request get as far as its dialog, which has to be open before it can be answered.
  await settle()
  phone.answer('Deny')
  await expect(asked).resolves.toBe(false)
  // The stored value is now "denied" and no longer "ask", so no dialog opens. If it asked again,
  // this line would wait until the test times out.
  await expect(camera.requestPermission()).resolves.toBe(false)
  expect(phone.settings().permissions.camera).toBe('denied')
})

it('opens only addresses that an installed app handles', async () => {
  await expect(links.open('')).rejects.toThrow('empty')
  // `otpauth` is not among the default schemes, so opening fails until the setting lists it.
  await expect(links.open('otpauth://totp/Velmo')).rejects.toThrow('Could not open URL')
  phone.set({ schemes: ['otpauth'] })
  await links.open('otpauth://totp/Velmo')
  // The address is still on show here: `links.open` resolves without waiting for the dialog to be
  // closed.
  expect(phone.dialogs()[0]?.title).toBe('otpauth://totp/Velmo')
})

describe('clipboard', () => {
  // Runs after the outer reset and before each copy, so that the timer of the copy is a fake one.
  beforeEach(() => jest.useFakeTimers())
  afterEach(() => jest.useRealTimers())
  const secret = { ttlSeconds: 60, localOnly: true, isSensitive: true }

  it('clears a secure copy when its time is over', async () => {
    await clipboard.setStringAsync('secret', secret)
    // 60 seconds are 60,000 ms: after 59,000 the text is still there, and the next 1,000 complete
    // the time.
    jest.advanceTimersByTime(59_000)
    expect(phone.settings().clipboard).toBe('secret')
    jest.advanceTimersByTime(1_000)
    expect(phone.settings().clipboard).toBe('')
  })

  it('leaves a later copy alone once the clearing is cancelled', async () => {
    await clipboard.setStringAsync('secret', secret)
    await clipboard.setText('address')
    // Once cancelled, neither an explicit clearing nor the passing of the 60 seconds may touch the
    // later text.
    await clipboard.cancelPendingAsync()
    await clipboard.clearPendingAsync()
    jest.advanceTimersByTime(60_000)
    expect(phone.settings().clipboard).toBe('address')
  })
})

it('hands over the tap that started the app, once, and every later one', async () => {
  // Nothing reloads in Jest, so the start event is in force at once.
  phone.start({ type: 'tap', message: { data: { link: '/wallet' } } })
  const first = jest.fn()
  // The trailing call unsubscribes immediately, so `first` must get the waiting tap during `onTap`
  // itself. `second` then sees only "/card", because "/wallet" has been handed over.
  notifications.onTap(first)()
  const second = jest.fn()
  const stop = notifications.onTap(second)
  phone.send({ type: 'tap', message: { data: { link: '/card' } } })
  stop()
  expect(first.mock.calls).toEqual([[{ link: '/wallet' }]])
  expect(second.mock.calls).toEqual([[{ link: '/card' }]])
})

describe('network', () => {
  const client = create({ adapter: network.adapter, baseURL: 'http://localhost/api' })

  it('hands requests to the test and gives its answer back as axios would', async () => {
    answerRequests(({ method, path, query, body }) =>
      path === '/api/ok'
        ? { body: { method, query, body } }
        : { status: 400, body: { error: { code: 'no' } } },
    )
    const { data } = await client.post('ok', { a: 1 }, { params: { b: 2 } })
    // Query values arrive as text, so the 2 becomes "2", while the JSON body keeps its number 1.
    expect(data).toEqual({ method: 'POST', query: { b: '2' }, body: { a: 1 } })
    // A status of 400 must reject like a real axios response, with the answer under `response`.
    await expect(client.get('other')).rejects.toMatchObject({
      response: { status: 400, data: { error: { code: 'no' } } },
    })
  })

  it('has no connection when the phone is offline', async () => {
    // With an answer ready for every request, the failure can come only from `online: false`.
    answerRequests(() => ({}))
    phone.set({ online: false })
    await expect(client.get('ok')).rejects.toMatchObject({ message: 'Network Error', isAxiosError: true })
  })
})

it('makes identifiers of version 4', () => {
  // The third group must start with 4, the version, and the fourth with 8, 9, a or b, the variant.
  expect(random.uuid()).toMatch(/^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/)
})
