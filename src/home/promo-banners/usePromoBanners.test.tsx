/*
 * Runs usePromoBanners against the app's own store, and bannerGeometry with plain numbers. Sign-in
 * state and flags are dispatched before the hook renders, so what it returns first is already the
 * answer. The store is shared by the tests, and the one that closes banners ends with a sign-out
 * that empties the list again.
 */
import { act, renderHook } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'

import { getDismissedPromoBannersAsyncStorage } from '@/core/storage/asyncStorage'
import { answerRequests } from '@/device/preview/answerRequests'
import { defaultFeatureFlags, setFeatureFlags } from '@/integrations/remote-config/featureFlagsSlice'
import { logout } from '@/session/authActions'
import { set } from '@/session/authSlice'
import { store } from '@/store'

import { bannerGeometry } from './bannerGeometry'
import { usePromoBanners } from './usePromoBanners'

const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>
const allOn = { featureEarn: true, featureEarnStaking: true, featureCreditLine: true }

/**
 * The flags are spread over the defaults, so a case names only what it changes and inherits
 * nothing from the case before.
 */
function signIn(verified: boolean, flags: Partial<typeof allOn>) {
  store.dispatch(set({ loggedIn: true, verificationStatus: verified ? 'verified' : null }))
  store.dispatch(setFeatureFlags({ ...defaultFeatureFlags, ...flags }))
  return renderHook(usePromoBanners, { wrapper })
}

test.each([
  [true, allOn, 'savings exchange credit-line staking referral'],
  [false, allOn, 'savings exchange staking'],
  [true, { featureEarnStaking: true }, 'exchange referral'],
  [false, { featureEarn: true }, 'savings exchange'],
])('verified: %s, with %j: %s', async (verified, flags, ids) => {
  const { result } = await signIn(verified, flags)
  expect(result.current.banners.map(({ id }) => id).join(' ')).toBe(ids)
})

test('closed banners are kept once each, until the user signs out', async () => {
  const { result } = await signIn(false, allOn)
  // The third call repeats an id that is already closed; the stored list must hold it once, in the
  // order of closing.
  await act(async () => ['staking', 'savings', 'staking'].forEach(result.current.dismiss))
  expect(result.current.banners.map(({ id }) => id)).toEqual(['exchange'])
  expect(await getDismissedPromoBannersAsyncStorage()).toEqual(['staking', 'savings'])

  answerRequests(() => ({ body: {} }))
  await act(() => store.dispatch(logout()))
  expect(store.getState().promoBannersStore.dismissedIds).toEqual([])
  expect(await getDismissedPromoBannersAsyncStorage()).toEqual([])
})

test('a single banner fills the line; of several the next one peeks in, and each stops in the middle', () => {
  // A single banner keeps the inset on both sides: 400 - 16 - 16 = 368.
  expect(bannerGeometry(1, 400)).toEqual({ width: 368, offsets: [0] })
  // 400 - 16 - (8 + 16) = 360 wide. The second stops at 16 + 368 - 20 = 364, the third at 16 + 736
  // - 20 = 732.
  expect(bannerGeometry(3, 400)).toEqual({ width: 360, offsets: [0, 364, 732] })
})
