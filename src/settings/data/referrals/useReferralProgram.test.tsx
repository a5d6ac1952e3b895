import { act, renderHook, waitFor } from '@testing-library/react-native'

import { answerRequests, type TestAnswer } from '@/device/preview/answerRequests'
import { phone } from '@/device/preview/phone'
import { clear, set } from '@/session/authSlice'
import { store } from '@/store'
import { withStore } from '@/ui/testing/withStore'

import { useReferralProgram } from './useReferralProgram'

const program = (code: string): TestAnswer => ({
  body: { result: { link: { code }, reward: { to_referrer: { asset: 'USDT', amount: '20' } } } },
})
const verify = () => act(() => void store.dispatch(set({ loggedIn: true, verificationStatus: 'verified' })))

let answer: TestAnswer
let requests: number

beforeEach(() => {
  phone.reset()
  phone.set({ build: { app: { appsFlyerUrl: 'https://links.test', appsFlyerPrefix: 'go' } } })
  store.dispatch(clear())
  requests = 0
  answerRequests(() => {
    requests += 1
    return answer
  })
})

test('several callers share one request, made as soon as the user is verified', async () => {
  answer = program('IRIS109')
  const { result } = await renderHook(() => [useReferralProgram(), useReferralProgram()], {
    wrapper: withStore(store),
  })
  expect(result.current[0]).toMatchObject({ isLoadingProgram: false, referralLink: '' })

  await verify()
  await waitFor(() =>
    expect(result.current[1]?.referralLink).toBe('https://links.test/go/ref?referrer=IRIS109'),
  )
  expect(requests).toBe(1)
})

test('a refusal is one alert and ends no session; the next opening asks again', async () => {
  answer = { status: 401, body: { error: { code: 'not_authenticated' } } }
  await verify()
  const first = await renderHook(useReferralProgram, { wrapper: withStore(store) })
  await waitFor(() => expect(phone.dialogs()).toHaveLength(1))
  await act(() => phone.answer('OK'))
  expect([requests, store.getState().authStore.loggedIn]).toEqual([1, true])
  await first.unmount()

  answer = program('')
  const { result } = await renderHook(useReferralProgram, { wrapper: withStore(store) })
  await waitFor(() => expect(result.current.referralRewardLabel).toBe('20 USDT'))
  await result.current.shareReferralLink('settings')
  expect([requests, phone.calls({ service: 'share' })]).toEqual([2, []])
})

test('a share counts once its sheet has opened: the phone reports each as dismissed', async () => {
  answer = program('IRIS109')
  await verify()
  const { result } = await renderHook(useReferralProgram, { wrapper: withStore(store) })
  await waitFor(() => expect(result.current.referralLink).not.toBe(''))
  const shared = result.current.shareReferralLink('settings')
  await waitFor(() => phone.answer('Dismiss'))
  await act(() => shared)
  expect(phone.calls({ service: 'analytics', operation: 'logEvent' })).toHaveLength(1)
})

test('the link ends with the session', async () => {
  answer = program('IRIS109')
  await verify()
  const { result } = await renderHook(useReferralProgram, { wrapper: withStore(store) })
  await waitFor(() => expect(result.current.referralLink).not.toBe(''))
  await act(() => void store.dispatch(clear()))
  expect(result.current).toMatchObject({ program: null, referralLink: '' })
})
