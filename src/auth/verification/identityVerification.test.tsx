/*
 * Runs the verification hook and both banners against the real store, a simulated phone and
 * prepared server answers. The tests press buttons or call the hook, answer the dialogs on the
 * phone, and then look at the dialogs that are left, the store's flag for the check and the calls
 * of the action. Before each test the phone, the store and the shared variables that steer the
 * answers are set back to an unverified user.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { useEffect } from 'react'
import { Provider } from 'react-redux'

import { answerRequests, type TestAnswer } from '@/device/preview/answerRequests'
import { phone } from '@/device/preview/phone'
import { clear, set } from '@/session/authSlice'
import { BannerKyc } from '@/shell/headers/BannerKyc'
import { store } from '@/store'
import { AlertProvider } from '@/ui/alerts/AlertProvider'
import { NotificationsProvider } from '@/ui/feedback/NotificationsProvider'

import { BannerDocumentExpiry } from './BannerDocumentExpiry'
import { useVerification } from './useVerification'

let checkVerification: ReturnType<typeof useVerification>['checkVerification']

function Screen() {
  const verification = useVerification()
  // Without a dependency list this runs after each render, so the tests call the function that
  // knows the latest state of the user.
  useEffect(() => {
    checkVerification = verification.checkVerification
  })
  return (
    <>
      <BannerKyc />
      <BannerDocumentExpiry surface="home" />
    </>
  )
}

const refusal: TestAnswer = { status: 400, body: { error: { code: 'busy', message: 'Not now.' } } }
/**
 * Error alerts are in the same list of dialogs, hence the search by service. Undefined means that
 * no check is open.
 */
const service = () => phone.dialogs().find((dialog) => dialog.service === 'sumsub')
const isInFront = () => store.getState().applicationStore.sumSubActiveAndroid
const settle = (time = 0) => act(() => jest.advanceTimersByTimeAsync(time))

/**
 * The request handler reads these variables when a request comes in, so a test can change the
 * answer midway.
 */
let verification: string
let token: TestAnswer | undefined
let tokens: number

beforeEach(async () => {
  jest.useFakeTimers()
  phone.reset()
  verification = 'unverified'
  token = undefined
  tokens = 0
  answerRequests(({ path }) => {
    if (path.endsWith('/next/initialize')) return { body: { id: '100104', verification } }
    if (!path.endsWith('/sumsub/initialize')) return { body: {} }
    // Counting makes a renewed token differ from the first: token-1, then token-2.
    tokens += 1
    return token ?? { body: { url: 'http://localhost/identity', access_token: `token-${tokens}` } }
  })
  store.dispatch(clear())
  store.dispatch(set({ loggedIn: true, initialized: true, verificationStatus: 'unverified' }))
  await render(
    <Provider store={store}>
      <AlertProvider>
        <NotificationsProvider>
          <Screen />
        </NotificationsProvider>
      </AlertProvider>
    </Provider>,
  )
})
afterEach(() => jest.useRealTimers())

test('approval reloads the account, and the check closes 2 seconds later', async () => {
  await act(() => fireEvent.press(screen.getByTestId('banner-kyc')))
  await settle()
  expect([service()?.message, isInFront()]).toEqual([
    'Token: token-1\nLanguage: en\nStatus: Not started',
    true,
  ])

  phone.answer('Renew token')
  await settle()
  expect(service()?.message).toContain('token-2')

  // Set before the approval, because the reload that follows it has to find the new status.
  verification = 'verified'
  phone.answer('Approve')
  await settle()
  expect(screen.queryByTestId('banner-kyc')).toBeNull()
  // 1900 + 100 makes the 2 seconds: the check is still open just before and gone right after.
  await settle(1900)
  expect(service()).toBeDefined()
  await settle(100)
  expect([service(), isInFront()]).toEqual([undefined, false])
})

test('two presses open one check, and the lock knows of it until it closes', async () => {
  await act(() => fireEvent.press(screen.getByTestId('banner-kyc')))
  await act(() => fireEvent.press(screen.getByTestId('banner-kyc')))
  await settle()
  expect([phone.dialogs().length, isInFront()]).toEqual([1, true])
  phone.answer('Fail')
  await settle()
  expect([phone.dialogs(), isInFront()]).toEqual([[], false])
})

test('an action for verified users asks the server, which may know better than the app', async () => {
  const action = jest.fn()
  await act(() => checkVerification(action, 'deposit'))
  expect(action).not.toHaveBeenCalled()
  expect(service()).toBeDefined()
  expect(
    phone.calls({ service: 'analytics' }).some((call) => JSON.stringify(call).includes('kyc_request')),
  ).toBe(true)
  phone.answer('Close')
  await settle()

  // The first call learns from the server that the user is verified. The second runs the action
  // although requests are now refused, since the app knows the status by then and asks nothing.
  // That makes two calls and no alert.
  verification = 'verified'
  await act(() => checkVerification(action))
  answerRequests(() => refusal)
  await act(() => checkVerification(action))
  expect(action).toHaveBeenCalledTimes(2)
  expect(phone.dialogs()).toEqual([])
})

test('expired documents are renewed on a card that says what went wrong', async () => {
  expect(screen.queryByTestId('home-document-expiry-banner')).toBeNull()
  await act(async () => store.dispatch(set({ documentExpiry: 'expired' })))
  expect(screen.getByText(/have expired/)).toBeTruthy()
  token = refusal
  await act(() => fireEvent.press(screen.getByTestId('home-document-expiry-button')))
  await settle()
  expect(phone.dialogs().map(({ message }) => message)).toEqual(['Not now.'])
  phone.answer('OK')

  token = undefined
  // The button works again after the refusal, as the banner ends its loading state on failure too.
  await act(() => fireEvent.press(screen.getByTestId('home-document-expiry-button')))
  await settle()
  expect(service()).toBeDefined()
})
