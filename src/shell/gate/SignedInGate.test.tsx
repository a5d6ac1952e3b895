import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Text, TextInput } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'

import { setLaunchGateOpen } from '@/core/applicationSlice'
import { isCovered } from '@/core/cover'
import { ENames, setSecureStorage } from '@/core/storage/secureStorage'
import { answerRequests } from '@/device/preview/answerRequests'
import { phone } from '@/device/preview/phone'
import { clear } from '@/session/authSlice'
import { store } from '@/store'

import { beginToRestore } from './restoreSession'
import { SignedInGate } from './SignedInGate'
import { MaintenanceGate } from '../maintenance/MaintenanceGate'

jest.mock('expo-router', () => {
  const { Text } = jest.requireActual('react-native')
  return { Redirect: ({ href }: { href: string }) => <Text>{href}</Text>, router: {} }
})
jest.mock('../stack/LayoutStack', () => {
  const { Text } = jest.requireActual('react-native')
  return { LayoutStack: () => <Text>wallet</Text> }
})

const account = { body: { id: '100101', email: 'anna@example.com' } }
const maintenance = { status: 503, body: { maintenance: true, status: 'maintenance' } }
const settle = (time = 0) => act(() => jest.advanceTimersByTimeAsync(time))
const shows = (...texts: string[]) => texts.map((text) => screen.queryByText(text) !== null)

async function launch() {
  await render(
    <Provider store={store}>
      <SafeAreaInsetsContext value={{ top: 24, bottom: 24, left: 0, right: 0 }}>
        <MaintenanceGate>
          <TextInput testID="form" />
          <SignedInGate
            restoreBalances={async () => {}}
            renderBiometricGate={(onSuccess) => <Text onPress={onSuccess}>lock</Text>}
          />
        </MaintenanceGate>
      </SafeAreaInsetsContext>
    </Provider>,
  )
  await settle()
}

beforeEach(() => {
  jest.useFakeTimers()
  phone.reset()
  store.dispatch(clear())
})
afterEach(() => jest.useRealTimers())

// First, since only a launch that no gate has seen yet goes ahead.
test('a session that is restored ahead of the gate is asked for once, and still stops at the lock', async () => {
  phone.set({ biometrics: 'fingerprint' })
  const server = jest.fn(() => account)
  answerRequests(server)
  beginToRestore(async () => {})
  await settle()
  expect(store.getState().authStore.loggedIn).toBe(true)

  await launch()
  expect(shows('lock', 'wallet')).toEqual([true, false])
  expect(phone.calls({ service: 'splash', operation: 'hide' })).not.toEqual([])
  expect(server).toHaveBeenCalledTimes(1)
})

test('without a connection the launch rests, and the next try opens', async () => {
  // Left up by the last window.
  store.dispatch(setLaunchGateOpen(true))
  await launch()
  expect(shows('No Connection', '/start', 'wallet')).toEqual([true, false, false])
  answerRequests(() => account)
  await act(() => fireEvent.press(screen.getByText('Try Again')))
  await settle()
  expect([...shows('No Connection', '/start', 'wallet'), isCovered()]).toEqual([false, false, true, false])
})

test('a phone that can lock shows nothing before the lock, also while it does not say so', async () => {
  phone.set({ biometrics: 'fingerprint', faults: { 'biometrics.securityLevel': 'hang' } })
  answerRequests(() => account)
  await launch()
  expect(shows('lock', 'wallet')).toEqual([false, false])

  phone.set({ faults: {} })
  await screen.unmount()
  await launch()
  expect(shows('lock', 'wallet')).toEqual([true, false])
  await act(() => fireEvent.press(screen.getByText('lock')))
  expect(shows('lock', 'wallet')).toEqual([false, true])
})

test.each([
  ['on', [true, false]],
  ['off', [false, true]],
])('a biometric service that fails counts as locked while the lock is on: %s', async (lock, shown) => {
  phone.set({ biometrics: 'fingerprint', faults: { biometrics: { message: 'Out of order' } } })
  if (lock === 'on') await setSecureStorage(ENames.useBiometric, 'true')
  answerRequests(() => account)
  await launch()
  expect(shows('lock', 'wallet')).toEqual(shown)
})

test('maintenance at launch signs nobody out, and leaves the screens behind it as they were', async () => {
  answerRequests(() => maintenance)
  await launch()
  await act(() => fireEvent.changeText(screen.getByTestId('form', { includeHiddenElements: true }), 'anna'))
  expect(shows('We’ll be back soon', '/start', 'wallet')).toEqual([true, false, false])

  answerRequests(() => account)
  await settle(30_000)
  expect(shows('We’ll be back soon', '/start', 'wallet')).toEqual([false, false, true])
  expect(screen.getByTestId('form')).toHaveDisplayValue('anna')
})

test('who has no session starts signed out, and is asked about once', async () => {
  const server = jest.fn(() => ({
    status: 401,
    body: { error: { code: 'not_authenticated', message: 'No.' } },
  }))
  answerRequests(server)
  beginToRestore(async () => {})
  await settle()
  await launch()
  expect(shows('/start', 'wallet')).toEqual([true, false])
  expect(server).toHaveBeenCalledTimes(1)
})
