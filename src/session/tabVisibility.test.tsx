import { renderHook } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'

import { defaultFeatureFlags, setFeatureFlags } from '@/integrations/remote-config/featureFlagsSlice'
import { defaultFeatureSettings, setFeatureSettings } from '@/integrations/remote-config/featureSettingsSlice'
import { store } from '@/store'

import { readAccountRecord } from './accountRecord'
import { initialize } from './authActions'
import { clear } from './authSlice'
import { useBorrowTabVisibility, useEarnTabVisibility } from './tabVisibility'

const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>

async function visibleTabs() {
  const { result, unmount } = await renderHook(
    () => ({ borrow: useBorrowTabVisibility().shouldShowTab, earn: useEarnTabVisibility().shouldShowTab }),
    { wrapper },
  )
  await unmount()
  return result.current
}

function signIn(verification: string): void {
  const account = { id: 100103, email: 'iris@example.com', verification }
  store.dispatch(initialize.fulfilled(readAccountRecord(account), '1'))
}

beforeEach(() => {
  store.dispatch(clear())
  store.dispatch(setFeatureFlags({ ...defaultFeatureFlags, featureEarn: true, featureCreditLine: true }))
  store.dispatch(setFeatureSettings(defaultFeatureSettings))
})

test('tabs are for signed-in users, credit lines for verified ones', async () => {
  expect(await visibleTabs()).toEqual({ borrow: false, earn: false })
  signIn('pending')
  expect(await visibleTabs()).toEqual({ borrow: false, earn: true })
  signIn('verified')
  expect(await visibleTabs()).toEqual({ borrow: true, earn: true })
})

test.each([
  [[100103], false],
  [['iris@example.com'], false],
  [['IRIS@example.com', ' 100103'], true],
  [{ 100103: true }, true],
])('with the accounts %j excluded the borrow tab shows: %s', async (accounts, shown) => {
  signIn('verified')
  store.dispatch(
    setFeatureSettings({ ...defaultFeatureSettings, featureCreditLineRestrictionAccounts: accounts }),
  )
  expect((await visibleTabs()).borrow).toBe(shown)
})
