import { router } from 'expo-router'

import {
  goToTab,
  navigateToAuthTfa,
  navigateToCreditLineHistoryDetails,
  navigateToEarnDeposit,
  navigateToEarnFixed,
  navigateToExchange,
  navigateToIndex,
  navigateToSettings,
  navigateToWalletHistoryTransactionDetails,
} from './navigation'

const canDismiss = jest.spyOn(router, 'canDismiss')
const calls = (['navigate', 'replace', 'dismissTo'] as const).map((name) => ({
  name,
  spy: jest.spyOn(router, name).mockImplementation(() => {}),
}))

/** What the router is asked for, above the tabs or on them. */
function opened(navigate: () => void, stacked: boolean) {
  canDismiss.mockReturnValue(stacked)
  calls.forEach(({ spy }) => spy.mockClear())
  navigate()
  return calls.flatMap(({ name, spy }) => spy.mock.calls.map(([target]) => [name, target]))
}

test.each([
  [() => goToTab('/wallet'), 'navigate', 'dismissTo'],
  [() => navigateToIndex(true), 'replace', 'dismissTo'],
  [() => goToTab('/wallet', { dismiss: false }), 'navigate', 'navigate'],
  [() => navigateToSettings(), 'navigate', 'navigate'],
])('%s: the tabs never stand on other screens', (navigate, onTabs, stacked) => {
  expect([opened(navigate, false), opened(navigate, true)].map(([call]) => call?.[0])).toEqual([
    onTabs,
    stacked,
  ])
})

test.each([
  [() => navigateToExchange('', 'btc'), '/portfolio', { to: 'btc' }],
  [() => navigateToEarnFixed({ params: { tab: 'staking', x: 1 } }), '/earn', { tab: 'fixed', x: '1' }],
  [() => navigateToEarnDeposit(7), '/earn/deposit', { tariffId: '7', accountType: 'fixed' }],
  [
    () => navigateToEarnDeposit(7, 'flexible', true),
    '/earn/deposit',
    { tariffId: '7', accountType: 'flexible', bestRate: 'true' },
  ],
  [() => navigateToAuthTfa(), '/tfa', { loginMethod: 'email' }],
  [() => navigateToCreditLineHistoryDetails(12, 7), '/borrow/12/history/7', {}],
  [
    () => navigateToWalletHistoryTransactionDetails({ id: 1, short: 'Ä & "b"' }),
    '/wallet/history/transaction-details',
    { transaction: '{"id":1,"short":"Ä & \\"b\\""}' },
  ],
])('%s: parameters travel as text', (navigate, pathname, params) => {
  expect(opened(navigate, false)).toEqual([['navigate', { pathname, params }]])
})
