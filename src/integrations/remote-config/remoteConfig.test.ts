/*
 * Drives the remote configuration module against the preview phone and the app's store, with fake
 * timers for the waits between attempts. Spies on sentry count breadcrumbs and reports. The store
 * and the module's own variables live on from one test to the next, while the phone, the spies and
 * the timers are renewed for each.
 */
import { answerRequests } from '@/device/preview/answerRequests'
import { phone } from '@/device/preview/phone'
import { sentry } from '@/integrations/monitoring/sentry'
import { store } from '@/store'

import { applyRemoteConfig, refreshRemoteConfig, setupRemoteConfig, refreshFeatures } from './remoteConfig'

const reported = jest.spyOn(sentry, 'captureException')
const noted = jest.spyOn(sentry, 'addBreadcrumb')
const fetches = () => phone.calls({ service: 'remoteConfig', operation: 'fetchAndActivate' }).length

beforeEach(() => {
  phone.reset()
  reported.mockClear()
  noted.mockClear()
  jest.useFakeTimers()
})
afterEach(() => jest.useRealTimers())

test('without a connection the defaults hold; three attempts are shared by all who ask, one report is enough', async () => {
  await setupRemoteConfig()
  applyRemoteConfig()
  const { featureFlags, settings } = store.getState()
  expect(featureFlags).toMatchObject({ isLoaded: true, flags: { featureEarn: false } })
  expect(settings.settings).toMatchObject({ featureCardAllowedAccounts: [], projectConfig: {} })

  const outcomes = Promise.all([refreshRemoteConfig(), refreshRemoteConfig()])
  // Attempts fall at 0, 1,000 and 3,000 ms, as the waits are 1,000 and 2,000. One millisecond
  // before the last, two have run, although two callers asked.
  await jest.advanceTimersByTimeAsync(2_999)
  expect(fetches()).toBe(2)
  await jest.advanceTimersByTimeAsync(1)
  expect(await outcomes).toEqual([false, false])
  expect(fetches()).toBe(3)

  // The first round has ended and cleared its shared promise, so this call starts three new
  // attempts.
  const again = refreshRemoteConfig()
  await jest.advanceTimersByTimeAsync(3_000)
  expect(await again).toBe(false)
  // One breadcrumb for each failed round, not for each attempt or caller.
  expect(noted).toHaveBeenCalledTimes(2)
  expect(noted).toHaveBeenCalledWith({
    category: 'remoteConfig',
    message: 'Remote Config fetch failed: Network Error',
    level: 'warning',
  })
  // The module remembers that it reported the fallback, so the second round adds no report.
  expect(reported).toHaveBeenCalledTimes(1)
})

test('remote values reach the store; what cannot be read keeps its value', async () => {
  answerRequests(() => ({
    body: {
      featureEarn: 'true',
      featureCard: 'perhaps',
      featureUnknown: 'true',
      featureCardAllowedAccounts: '["100103","iris@example.com"]',
      featureEarnStakingAllowedAccounts: 'no JSON',
      projectConfig: '{"storeVersion":"1.5.0"}',
    },
  }))
  await refreshFeatures()

  const { flags } = store.getState().featureFlags
  expect(flags).toMatchObject({ featureEarn: true, featureCard: false })
  expect(flags).not.toHaveProperty('featureUnknown')
  // The empty staking list is the value already in the store: the first test parsed the default
  // text "[]" into it, and "no JSON" leaves it alone.
  expect(store.getState().settings.settings).toMatchObject({
    featureCardAllowedAccounts: ['100103', 'iris@example.com'],
    featureEarnStakingAllowedAccounts: [],
    projectConfig: { storeVersion: '1.5.0' },
  })
  expect(noted).toHaveBeenCalledWith(
    expect.objectContaining({
      message: 'Error parsing "featureEarnStakingAllowedAccounts" from Remote Config',
    }),
  )
})
