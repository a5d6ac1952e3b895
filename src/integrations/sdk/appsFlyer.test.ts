// The phone's own version, over a library that is played by the test.
import { appsFlyer } from './appsFlyer'

/**
 * The mock prefix lets the hoisted jest.mock factory use this name; it is touched only when a
 * listener is registered, after the import has run.
 */
const mockListeners: { [event: string]: (message: unknown) => void } = {}
jest.mock('react-native-appsflyer', () => ({
  onDeepLink: (f: (message: unknown) => void) => (mockListeners.deepLink = f),
  onInstallConversionData: (f: (message: unknown) => void) => (mockListeners.conversion = f),
}))

test('a start through an unknown link still gives a result', () => {
  const results: unknown[] = []
  appsFlyer.onDeepLink((result) => results.push(result))
  mockListeners.deepLink?.({ status: 'success', data: 'deep link not found' })
  mockListeners.deepLink?.({ status: 'success', data: { deep_link_value: 'wallet' } })
  // The sentence in place of the data arrives as an empty result, not as silence, so whoever waits
  // for a link can go on.
  expect(results).toEqual([{}, { deepLink: { deep_link_value: 'wallet' } }])
})

test('the first launch is a flag, and a failed report is none', () => {
  const reports: unknown[] = []
  appsFlyer.onConversion((data) => reports.push(data))
  mockListeners.conversion?.({ status: 'success', data: { is_first_launch: 'true', af_status: 'Organic' } })
  mockListeners.conversion?.({ status: 'success', data: { is_first_launch: false } })
  mockListeners.conversion?.({ status: 'failure', data: 'no network' })
  // Three reports give two entries: the text 'true' and the flag false both end as booleans, and
  // the failure does not reach the handler.
  expect(reports).toEqual([{ is_first_launch: true, af_status: 'Organic' }, { is_first_launch: false }])
})
