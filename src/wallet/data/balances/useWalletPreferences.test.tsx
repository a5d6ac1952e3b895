/*
 * Runs the hook against the real store and the preview phone's storage, switching accounts by
 * dispatching a fulfilled sign-in. The steps build on each other: each expectation depends on the
 * owner and choice that the earlier ones left in storage.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { Provider } from 'react-redux'

import { phone } from '@/device/preview/phone'
import { readAccountRecord } from '@/session/accountRecord'
import { initialize } from '@/session/authActions'
import { store } from '@/store'

import { useWalletPreferences } from './useWalletPreferences'

test('small balances stay hidden for the account that hid them, and for no other', async () => {
  phone.reset()
  const openWallet = () =>
    renderHook(useWalletPreferences, {
      wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
    })
  const signInAs = (id: string) =>
    act(async () => {
      store.dispatch(initialize.fulfilled(readAccountRecord({ id, email: 'anna@example.com' }), '1'))
    })

  await signInAs('1')
  const first = await openWallet()
  // Waiting is needed before the toggle, which does nothing while the preferences are still null.
  await waitFor(() => expect(first.result.current.preferences?.hidesSmallBalances).toBe(false))
  await act(async () => first.result.current.toggleSmallBalances())
  await first.unmount()

  const { result } = await openWallet()
  await waitFor(() => expect(result.current.preferences?.hidesSmallBalances).toBe(true))
  await signInAs('2')
  await waitFor(() => expect(result.current.preferences?.hidesSmallBalances).toBe(false))
  // Account 2 has become the stored owner by now, so returning to account 1 finds its choice gone,
  // not restored.
  await signInAs('1')
  await waitFor(() => expect(result.current.preferences?.hidesSmallBalances).toBe(false))
})
