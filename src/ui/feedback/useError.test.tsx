/*
 * Drives the error hook through the real alert and notification providers, with only the launch of
 * the verification mocked. A small component hands the hooks' functions out to the tests, which
 * raise failures, answer the simulated phone's dialogs and look for toasts on the rendered screen.
 * Time is faked, so toasts expire only when a test moves the clock.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { useEffect } from 'react'

import { BaseError } from '@/core/errors'
import { phone } from '@/device/preview/phone'
import { launchSumSub } from '@/session/launchSumSub'
import { AlertProvider } from '@/ui/alerts/AlertProvider'
import { renderUi } from '@/ui/testing/renderUi'

import { NotificationsProvider } from './NotificationsProvider'
import { useError } from './useError'
import { useNotifications } from './useNotifications'

// Jest hoists this call above the imports, so the code under test receives the mock as well.
jest.mock('@/session/launchSumSub', () => ({ launchSumSub: jest.fn() }))
const launch = jest.mocked(launchSumSub)

let errors: ReturnType<typeof useError>
let notifications: ReturnType<typeof useNotifications>
function Screen() {
  const currentErrors = useError()
  const currentNotifications = useNotifications()
  // Without a dependency list the effect runs after each render, which keeps the outer variables
  // on the latest functions.
  useEffect(() => {
    errors = currentErrors
    notifications = currentNotifications
  })
  return null
}

/**
 * The newest dialog, or undefined when none was shown.
 */
const dialog = () => phone.dialogs().at(-1)
const verificationRequired = () => new BaseError({ code: 'verification_required', message: 'Verify' })

beforeEach(async () => {
  jest.useFakeTimers()
  await renderUi(
    <AlertProvider>
      <NotificationsProvider>
        <Screen />
      </NotificationsProvider>
    </AlertProvider>,
  )
})
afterEach(() => jest.useRealTimers())

test('a message is shown, and closing it goes on', () => {
  const onClose = jest.fn()
  errors.errorAlert(new BaseError({ code: 'no_such_code', message: 'Too little' }), onClose, 'Back')
  expect(dialog()).toMatchObject({ title: '', message: 'Too little', choices: ['Back'] })
  // `onClose` hangs on the button: showing the dialog alone must not run it.
  expect(onClose).not.toHaveBeenCalled()
  phone.answer('Back')
  expect(onClose).toHaveBeenCalledTimes(1)
})

test('what is no error of ours is told without details', () => {
  const onClose = jest.fn()
  // A `TypeError` has no `get` function, so it counts as unknown. That branch passes neither
  // buttons nor `onClose` to the alert, hence the generic text, the default OK and no call at the
  // end.
  errors.errorAlert(new TypeError('x is undefined'), onClose)
  expect(dialog()?.message).not.toContain('undefined')
  phone.answer('OK')
  expect(onClose).not.toHaveBeenCalled()
})

test('a code that its screen deals with is not shown', () => {
  // A code without a message is classed as silent.
  errors.errorAlert(new BaseError({ code: 'custom_error' }))
  expect(phone.dialogs()).toEqual([])
})

test('identity verification is offered in place of the message, then the flow goes on', async () => {
  launch.mockResolvedValueOnce()
  const onClose = jest.fn()
  errors.errorAlert(verificationRequired(), onClose)
  phone.answer('Start Verification')
  expect(launch).toHaveBeenCalledTimes(1)
  // The press calls the launch right away, but `onClose` waits for its promise; the empty `act`
  // below lets that promise settle.
  expect(onClose).not.toHaveBeenCalled()
  await act(async () => {})
  expect(onClose).toHaveBeenCalledTimes(1)
})

test('a verification that cannot start says why', async () => {
  launch.mockRejectedValueOnce(new BaseError({ code: 'no_such_code', message: 'Try later' }))
  // Verification needs a choice from the user, so it opens a dialog even when a toast was asked
  // for. The rejected launch is then shown as an error of its own, in a second dialog.
  errors.errorNotification(verificationRequired())
  phone.answer('Start Verification')
  await act(async () => {})
  expect(dialog()?.message).toBe('Try later')
  phone.answer('OK')
})

test('toasts stand below each other, each for five seconds or until it is pressed', async () => {
  await act(() => notifications.showNotification('success', 'first'))
  await act(() => jest.advanceTimersByTime(3000))
  await act(() => notifications.showNotification('success', 'second'))
  await act(() => notifications.showNotification('warning', 'second'))
  // The clock now stands at 5000 ms: "first" is due, while both toasts saying "second", raised at
  // 3000, have 3000 ms left.
  await act(() => jest.advanceTimersByTime(2000))
  expect(screen.queryByText('first')).toBeNull()

  const [pressed] = screen.getAllByText('second')
  if (pressed) await fireEvent.press(pressed)
  // Equal texts are still separate toasts, so pressing one leaves the other until 8000 ms.
  expect(screen.getAllByText('second')).toHaveLength(1)
  await act(() => jest.advanceTimersByTime(3000))
  expect(screen.queryByText('second')).toBeNull()
})
