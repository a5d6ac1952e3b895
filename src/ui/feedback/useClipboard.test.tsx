/*
 * Runs the clipboard hook against the simulated phone and checks two results of each step: what is
 * left on the clipboard and which toasts were asked for. The notifications context gets a mock, so
 * toasts are recorded, not drawn.
 */
import { renderHook } from '@testing-library/react-native'
import type { PropsWithChildren } from 'react'

import { phone } from '@/device/preview/phone'

import { secretCopyOptions, useClipboard } from './useClipboard'
import { NotificationsContext } from './useNotifications'

const showNotification = jest.fn()

async function clipboard() {
  const wrapper = ({ children }: PropsWithChildren) => (
    <NotificationsContext value={{ showNotification, hideNotification: jest.fn() }}>
      {children}
    </NotificationsContext>
  )
  return (await renderHook(useClipboard, { wrapper })).result.current
}

beforeEach(() => {
  phone.reset()
  showNotification.mockClear()
  jest.useFakeTimers()
})
afterEach(() => jest.useRealTimers())

test('a secret clears itself, but never what was copied after it', async () => {
  const { copy, paste } = await clipboard()
  expect(await copy('JBSWY3DP', secretCopyOptions)).toBe(true)
  // `secretCopyOptions` sets a ttl of 60 seconds, so 60,000 ms brings the clock exactly to the
  // clearing.
  await jest.advanceTimersByTimeAsync(60_000)
  expect(await paste()).toBe('')

  await copy('JBSWY3DP', secretCopyOptions)
  // The number is stored as the text "42". A copy without options also cancels the pending
  // clearing, which would otherwise empty the clipboard within the next minute.
  expect(await copy(42)).toBe(true)
  await jest.advanceTimersByTimeAsync(60_000)
  expect(await paste()).toBe('42')
  // Three copies succeeded, so three toasts; the clearing in between raises none.
  expect(showNotification.mock.calls).toEqual(Array(3).fill(['success', 'Copied to Clipboard']))
})

test('a closing screen clears its secret at once', async () => {
  const { copy, paste, clearSecureCopy } = await clipboard()
  await copy('JBSWY3DP', secretCopyOptions)
  await clearSecureCopy()
  expect(await paste()).toBe('')
})

test('a failed copy says so to its caller only', async () => {
  phone.set({ faults: { clipboard: { message: 'SecureClipboard native module is not available' } } })
  const { copy, paste, clearSecureCopy } = await clipboard()
  expect([await copy('a'), await copy('a', secretCopyOptions), await paste()]).toEqual([false, false, ''])
  // This has to resolve despite the fault, as a rejection would fail the test.
  await clearSecureCopy()
  expect(showNotification).not.toHaveBeenCalled()
})
