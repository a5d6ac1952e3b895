import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'

import { setLaunchGateOpen, setQrCodeActiveAndroid } from '@/core/applicationSlice'
import { uncovered } from '@/core/cover'
import { endFormerSession, ENames, getSecureStorage, setSecureStorage } from '@/core/storage/secureStorage'
import { appState } from '@/device/appState'
import { camera } from '@/device/camera'
import { answerRequests, type TestRequest } from '@/device/preview/answerRequests'
import { phone } from '@/device/preview/phone'
import type { Settings } from '@/device/preview/types'
import { schedulePushRegistration } from '@/integrations/push/push'
import { clear, set } from '@/session/authSlice'
import { authentication } from '@/session/biometrics'
import { idleTimeoutMs, registerUserActivity } from '@/session/userActivity'
import { store } from '@/store'

import { SecureBackground } from './SecureBackground'

jest.mock('expo-router', () => ({ usePathname: () => '/wallet', router: {} }))

let requests: TestRequest[]

const settle = (time = 0) => act(() => jest.advanceTimersByTimeAsync(time))

async function send(...types: ('background' | 'foreground')[]) {
  await act(async () => types.forEach((type) => phone.send({ type })))
}

async function answer(choice: 'Pass' | 'Fail' | 'Throw') {
  phone.answer(choice)
  await settle()
}

function view() {
  if (!screen.queryByTestId('screen-cover')) return 'open'
  if (phone.dialogs().some(({ service }) => service === 'biometrics')) return 'asks'
  return screen.queryByTestId('biometric-lock-screen') ? 'lock screen' : 'covered'
}

/** A signed-in user on a phone with a fingerprint sensor, with the lock on. */
async function open({ lock = true }: { lock?: boolean } = {}) {
  await setSecureStorage(ENames.sid, 'session-1')
  if (lock) await setSecureStorage(ENames.useBiometric, 'true')
  store.dispatch(set({ loggedIn: true, userId: '100101', email: 'anna@example.com' }))
  await render(
    <Provider store={store}>
      <SafeAreaInsetsContext value={{ top: 24, bottom: 24, left: 0, right: 0 }}>
        <SecureBackground blurTarget={{ current: null }} />
      </SafeAreaInsetsContext>
    </Provider>,
  )
  await settle()
}

beforeEach(() => {
  jest.useFakeTimers()
  phone.reset()
  phone.set({ biometrics: 'fingerprint' })
  registerUserActivity()
  // The window of the test before may have closed behind its cover.
  store.dispatch(setLaunchGateOpen(false))
  store.dispatch(clear())
  store.dispatch(setQrCodeActiveAndroid(false))
  requests = []
  answerRequests((request) => {
    requests.push(request)
    return { body: { id: '100101', email: 'anna@example.com' } }
  })
})
afterEach(async () => {
  // A prompt without an answer would go on in the next test.
  if (phone.dialogs()[0]?.service === 'biometrics') phone.answer('Fail')
  await jest.advanceTimersByTimeAsync(0)
  jest.useRealTimers()
})

test('covers at once, locks on return, and opens for the owner with a fresh account', async () => {
  await open()
  expect([view(), phone.state().badge]).toEqual(['open', 0])
  await send('background')
  expect([view(), store.getState().applicationStore.screenCovered]).toEqual(['covered', true])
  await send('foreground')
  await settle()
  expect(view()).toBe('asks')
  expect(requests).toEqual([])
  await answer('Pass')
  expect([view(), store.getState().applicationStore.screenCovered]).toEqual(['open', false])
  expect(requests.map(({ path }) => path)).toEqual(['/api/account/next/initialize'])
})

test('what waits behind the cover of a window that the system closes waits for the next gate', async () => {
  await open()
  await send('background')
  const goesOn = jest.fn()
  void uncovered().then(goesOn)
  await screen.unmount()
  await settle()
  expect([goesOn.mock.calls, store.getState().applicationStore.screenCovered]).toEqual([[], false])
  store.dispatch(setLaunchGateOpen(false))
  await settle()
  expect(goesOn).toHaveBeenCalledWith(true)
})

test('without the lock the return opens', async () => {
  await open({ lock: false })
  await send('background')
  expect(view()).toBe('covered')
  await send('foreground')
  await settle()
  expect([view(), phone.calls({ operation: 'prompt' })]).toEqual(['open', []])
})

test('an answer that comes when the app is away again opens nothing and asks nobody', async () => {
  await open()
  await send('background', 'foreground', 'background')
  await settle()
  expect(view()).toBe('covered')
  await send('foreground')
  await settle()
  expect([view(), phone.dialogs().length]).toEqual(['asks', 1])
})

test.each<[string, Settings['faults']]>([
  ['fails', { 'secureStore.get': { message: 'locked' } }],
  ['never answers', { 'secureStore.get': 'hang' }],
])('a secure store that %s opens nothing', async (_, faults) => {
  await open()
  phone.set({ faults })
  await send('background', 'foreground')
  await settle(5000)
  expect(view()).toBe('covered')

  phone.set({ faults: {} })
  await send('background', 'foreground')
  await settle()
  expect(view()).toBe('asks')
  await answer('Fail')
  expect(view()).toBe('lock screen')

  phone.set({ faults })
  await send('background', 'foreground')
  await settle(5000)
  expect(view()).toBe('lock screen')
})

test('a store that recovers is asked again without the user', async () => {
  await open()
  phone.set({ faults: { 'secureStore.get': { message: 'locked' } } })
  await send('background', 'foreground')
  await settle(3000)
  phone.set({ faults: {} })
  await settle(1000)
  expect(view()).toBe('asks')
})

test.each([
  ['before the app is back', ['Pass', 'foreground']],
  ['after the app is back', ['foreground', 'Pass']],
] as const)('the PIN screen of the phone locks nothing again: passed %s', async (_, order) => {
  await open()
  await send('background', 'foreground')
  await settle()
  await send('background')
  for (const step of order) await (step === 'Pass' ? answer(step) : send(step))
  await settle(10_000)
  expect([view(), phone.calls({ operation: 'prompt' }).length]).toEqual(['open', 1])

  await send('background', 'foreground')
  await settle()
  expect(view()).toBe('asks')
})

test.each(['background', 'foreground'] as const)(
  'a prompt in the open app that the user has left is no way past the lock: cancelled in the %s',
  async (where) => {
    await open()
    void authentication()
    await settle()
    await send('background')
    if (where === 'background') await answer('Fail')
    await send('foreground')
    if (where === 'foreground') await answer('Fail')
    await settle()
    expect(view()).toBe('asks')
  },
)

test('five prompts may fail, broken ones too; the sixth attempt signs the user out', async () => {
  await open()
  await setSecureStorage(ENames.authAttempts, '3')
  await send('background', 'foreground')
  await settle()
  await answer('Throw')
  expect([view(), await getSecureStorage(ENames.authAttempts)]).toEqual(['lock screen', '4'])

  const tryAgain = async () => {
    await act(() => fireEvent.press(screen.getByTestId('lock-screen-button-try-again')))
    await settle()
  }
  await tryAgain()
  await answer('Fail')
  expect(view()).toBe('lock screen')

  answerRequests(() => {
    throw new Error('Network Error')
  })
  await tryAgain()
  expect(phone.dialogs().map(({ service }) => service)).toEqual(['alerts'])
  phone.answer('OK')
  expect([view(), store.getState().authStore.loggedIn]).toEqual(['lock screen', true])

  answerRequests(() => ({ body: {} }))
  await tryAgain()
  expect([view(), store.getState().authStore.loggedIn, phone.state().badge]).toEqual(['open', false, 1])
  expect(phone.dialogs()[0]?.message).toBe('Session expired. Please log in again.')
  expect(phone.calls({ operation: 'prompt' })).toHaveLength(2)
  expect(await getSecureStorage(ENames.useBiometric)).toBeNull()
})

test('who cannot be signed out during maintenance is told so over the lock', async () => {
  await open()
  await send('background', 'foreground')
  await settle()
  await answer('Fail')
  answerRequests(() => ({ status: 503, body: { maintenance: true, status: 'maintenance' } }))
  await act(() => fireEvent.press(screen.getByTestId('lock-screen-link-logout')))
  await act(async () => phone.answer('Log Out'))
  await settle()
  expect(phone.dialogs()[0]?.title).toBe('We’ll be back soon')
  phone.answer('OK')

  await setSecureStorage(ENames.authAttempts, '5')
  await act(() => fireEvent.press(screen.getByTestId('lock-screen-button-try-again')))
  await settle()
  expect(phone.dialogs()[0]?.title).toBe('We’ll be back soon')
  phone.answer('OK')
})

test('who leaves right after the prompt is asked again, also where the phone never names its sensor', async () => {
  await open()
  phone.set({ faults: { 'biometrics.kinds': 'hang' } })
  await send('background', 'foreground')
  await settle(10_000)
  await answer('Pass')
  await send('background', 'foreground')
  await settle(11_000)
  expect([view(), phone.calls({ operation: 'prompt' }).length]).toEqual(['asks', 2])
})

test('a while without a touch locks the app, but not while a QR code is scanned', async () => {
  await open()
  await settle(idleTimeoutMs - 1000)
  registerUserActivity()
  await settle(idleTimeoutMs - 1000)
  expect(view()).toBe('open')

  await act(async () => store.dispatch(setQrCodeActiveAndroid(true)))
  await settle(idleTimeoutMs + 10_000)
  await send('background', 'foreground')
  expect(view()).toBe('open')

  await act(async () => store.dispatch(setQrCodeActiveAndroid(false)))
  await settle(idleTimeoutMs + 5000)
  expect(view()).toBe('asks')
})

test('a scanner that a link closes while the app is away does not keep it open', async () => {
  await open()
  await act(async () => store.dispatch(setQrCodeActiveAndroid(true)))
  await send('background')
  await settle(3_600_000)
  await act(async () => store.dispatch(setQrCodeActiveAndroid(false)))
  await send('foreground')
  await settle()
  expect(view()).toBe('asks')
})

test.each([
  [
    'the camera',
    () => {
      store.dispatch(setQrCodeActiveAndroid(true))
      void camera.requestPermission()
    },
  ],
  [
    'notifications',
    () => {
      endFormerSession()
      schedulePushRegistration({ upload: jest.fn(), alert: jest.fn() })
    },
  ],
])("the phone's question about %s is no leaving, unless it waits for long", async (_, ask) => {
  await open()
  for (const [time, then] of [
    [5000, 'open'],
    [3_600_000, 'asks'],
  ] as const) {
    phone.set({ build: { app: { firebase: true } }, permissions: { camera: 'ask', notifications: 'ask' } })
    await act(ask)
    await settle(time)
    expect([view(), appState.current()]).toEqual(['open', 'background'])
    await act(async () => phone.answer('Allow'))
    // The scanner closes behind a cover.
    if (then !== 'open') await act(async () => store.dispatch(setQrCodeActiveAndroid(false)))
    await settle()
    expect(view()).toBe(then)
  }
})

test('a prompt that is passed after the session has ended turns no lock on for the next user', async () => {
  await open()
  await send('background', 'foreground')
  await settle()
  await setSecureStorage(ENames.useBiometric, '')
  await setSecureStorage(ENames.sid, '')
  await act(async () => store.dispatch(clear()))
  await settle()
  expect(screen.queryByTestId('screen-cover')).toBeNull()
  await answer('Pass')
  expect(await getSecureStorage(ENames.useBiometric)).toBe('')
})

test.each([
  ['a clock that is set back', () => jest.setSystemTime(Date.now() - 3_600_000)],
  [
    'a biometric service that fails',
    () => phone.set({ faults: { biometrics: { message: 'Out of order' } } }),
  ],
])('%s does not suspend the idle lock', async (_, disturb) => {
  await open()
  disturb()
  await settle(idleTimeoutMs + 5000)
  expect(view()).not.toBe('open')
})
