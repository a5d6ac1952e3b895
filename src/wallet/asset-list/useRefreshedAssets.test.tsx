/*
 * Checks that the listed assets' prices are requested whether the flag that allows them comes
 * before the list or after it. Stubbed answers record the price requests and hold the list back
 * until the test releases it, which fixes the order. The cases share the app's store.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'
import type { PropsWithChildren } from 'react'
import { Provider } from 'react-redux'

import { answerRequests } from '@/device/preview/answerRequests'
import { phone } from '@/device/preview/phone'
import { defaultFeatureFlags, setFeatureFlags } from '@/integrations/remote-config/featureFlagsSlice'
import { clear } from '@/session/authSlice'
import { store } from '@/store'

import { useRefreshedAssets } from './useRefreshedAssets'

jest.mock('expo-router', () => ({ useIsFocused: () => true }))

const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>
const switchPrices = (featureAssetPriceInWallet: boolean) =>
  act(() => store.dispatch(setFeatureFlags({ ...defaultFeatureFlags, featureAssetPriceInWallet })))

beforeEach(() => {
  phone.reset()
  store.dispatch(clear())
})

test.each(['before', 'after'])('prices are asked for when their switch comes %s the list', async (order) => {
  // The store outlives a case, so the flag is switched off explicitly.
  await switchPrices(false)
  const listed = Promise.withResolvers<void>()
  const priced: unknown[] = []
  answerRequests(async ({ path, body }) => {
    if (path.endsWith('/prices/batch')) priced.push(body)
    if (path.endsWith('/info/list')) await listed.promise
    return { body: { result: { list: [{ asset: 'BTC' }] } } }
  })
  const { result } = await renderHook(() => useRefreshedAssets({}), { wrapper })

  // The list is still pending here, so the refresh itself must find the flag on once the list
  // arrives.
  if (order === 'before') await switchPrices(true)
  listed.resolve()
  await waitFor(() => expect(result.current.outcome).toBe('answered'))
  // The refresh has already passed over the prices, so the request must come from the hook's
  // reaction to the flag.
  if (order === 'after') await switchPrices(true)
  await waitFor(() => expect(priced).toEqual([{ assets: [{ asset: 'BTC' }] }]))
})
