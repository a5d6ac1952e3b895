import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'

import { setQrCodeActiveAndroid } from '@/core/applicationSlice'
import { ENames, getSecureStorage, setSecureStorage } from '@/core/storage/secureStorage'
import { phone } from '@/device/preview/phone'
import { clear, set } from '@/session/authSlice'
import { store } from '@/store'
import { AlertProvider } from '@/ui/alerts/AlertProvider'
import { NotificationsProvider } from '@/ui/feedback/NotificationsProvider'

import { LaunchGate } from './LaunchGate'
import { SecureBackground } from './SecureBackground'

jest.mock('expo-router', () => ({ usePathname: () => '/wallet', router: {} }))

const success = jest.fn()
const settle = () => act(() => jest.advanceTimersByTimeAsync(0))
const asksNow = () => phone.dialogs().length === 1

async function answer(choice: 'Pass' | 'Fail') {
  phone.answer(choice)
  await settle()
}

async function press(testID: string) {
  await act(() => fireEvent.press(screen.getByTestId(testID)))
  await settle()
}

async function launch() {
  store.dispatch(set({ loggedIn: true, userId: '100101', email: 'anna@example.com' }))
  await render(
    <Provider store={store}>
      <SafeAreaInsetsContext value={{ top: 24, bottom: 24, left: 0, right: 0 }}>
        <AlertProvider>
          <NotificationsProvider>
            <LaunchGate success={success} />
          </NotificationsProvider>
        </AlertProvider>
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
  success.mockClear()
  store.dispatch(clear())
  store.dispatch(setQrCodeActiveAndroid(false))
})
afterEach(async () => {
  // A prompt without an answer would go on in the next test.
  if (asksNow()) phone.answer('Fail')
  await jest.advanceTimersByTimeAsync(0)
  jest.useRealTimers()
})

test('offers the lock, counts no attempt for it, and comes again until it is on', async () => {
  await launch()
  expect(screen.getByText('Protect Your Account with Fingerprint')).toBeTruthy()
  await press('biometric-offer-button-setup')
  await answer('Fail')
  expect(screen.getByTestId('biometric-offer')).toBeTruthy()
  expect(await getSecureStorage(ENames.authAttempts)).toBeNull()

  await press('biometric-offer-button-not-now')
  expect(success).toHaveBeenCalledTimes(1)
  expect(await getSecureStorage(ENames.useBiometric)).toBeNull()

  await press('biometric-offer-button-setup')
  await answer('Pass')
  expect(success).toHaveBeenCalledTimes(2)
  expect(await getSecureStorage(ENames.useBiometric)).toBe('true')
  expect(await getSecureStorage(ENames.biometrySeen)).toBe('fingerprint')
})

test('a phone that cannot say whether the lock is on gets the prompt, not the offer', async () => {
  phone.set({ faults: { 'secureStore.get': { message: 'locked' } } })
  await launch()
  expect([asksNow(), screen.queryByTestId('biometric-offer')]).toEqual([true, null])
})

test.each([
  ['kinds', true],
  ['securityLevel', false],
])(
  'a biometric service that never answers a question still asks, or leaves a way out: %s',
  async (question, asks) => {
    await setSecureStorage(ENames.useBiometric, 'true')
    phone.set({ faults: { [`biometrics.${question}`]: 'hang' } })
    await launch()
    await act(() => jest.advanceTimersByTimeAsync(11_000))
    const waysOut = ['Try Again', 'Log Out'].filter((text) => screen.queryByText(text))
    expect([asksNow(), waysOut.length]).toEqual(asks ? [true, 0] : [false, 2])
  },
)

test('waits for the end of a scan', async () => {
  await setSecureStorage(ENames.useBiometric, 'true')
  store.dispatch(setQrCodeActiveAndroid(true))
  await launch()
  expect(asksNow()).toBe(false)
  await act(async () => store.dispatch(setQrCodeActiveAndroid(false)))
  await settle()
  expect(asksNow()).toBe(true)
})

test('whoever leaves at the gate finds the same gate again, and no second one over it', async () => {
  phone.set({ biometrics: 'passcode' })
  await setSecureStorage(ENames.useBiometric, 'true')
  await launch()
  await answer('Fail')
  expect(screen.getByText('Use your device passcode to securely access your account.')).toBeTruthy()
  await act(async () => phone.send({ type: 'background' }))
  expect(screen.getByTestId('screen-cover')).toBeTruthy()
  await act(async () => phone.send({ type: 'foreground' }))
  await act(() => jest.advanceTimersByTimeAsync(200_000))
  expect([asksNow(), screen.queryByTestId('screen-cover')]).toEqual([false, null])
  await press('lock-screen-button-try-again')
  await answer('Pass')
  expect(success).toHaveBeenCalledTimes(1)
})
