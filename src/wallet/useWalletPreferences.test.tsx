/*
 * Runs the preferences hook against the real store and the phone's storage, signing in as
 * different accounts to see whose choice survives. Each opening renders the hook afresh, so what
 * it reports must have come from storage.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { getHiddenSmallBalancesAsyncStorage } from '@/core/asyncStorage'
import { phone } from '@/device/preview/phone'
import { readAccountRecord } from '@/session/accountRecord'
import { initialize } from '@/session/authActions'
import { store } from '@/store'
import { useWalletPreferences } from './useWalletPreferences'

async function openWalletAs(id: string) {
  store.dispatch(initialize.fulfilled(readAccountRecord({ id, email: 'anna@example.com' }), '1'))
  const { result } = await renderHook(useWalletPreferences, {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  })
  // Toggling does nothing while preferences are null, so callers get the hook only after reading
  // has finished.
  await waitFor(() => expect(result.current.preferences).not.toBeNull())
  return result
}

test('small balances stay hidden for the account that hid them, and for no other', async () => {
  phone.reset()
  const first = await openWalletAs('1')
  expect(first.current.preferences?.hidesSmallBalances).toBe(false)
  await act(async () => first.current.toggleSmallBalances())
  // The hook does not await its write, so the test polls storage before opening the wallet again.
  await waitFor(async () => expect(await getHiddenSmallBalancesAsyncStorage()).toEqual({ wallet: true }))

  expect((await openWalletAs('1')).current.preferences?.hidesSmallBalances).toBe(true)
  expect((await openWalletAs('2')).current.preferences?.hidesSmallBalances).toBe(false)
  // Opening as '2' stored that id and removed the choice, so '1' starts again from false.
  expect((await openWalletAs('1')).current.preferences?.hidesSmallBalances).toBe(false)
})
