import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'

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

const calls = (['navigate', 'replace', 'dismissTo'] as const).map((name) => ({
  name,
  spy: jest.spyOn(router, name).mockImplementation(() => {}),
}))

/** What the router is asked for. */
function opened(navigate: () => void) {
  calls.forEach(({ spy }) => spy.mockClear())
  navigate()
  return calls.flatMap(({ name, spy }) => spy.mock.calls.map(([target]) => [name, target]))
}

test.each([
  [() => goToTab('/wallet'), 'dismissTo'],
  [() => navigateToIndex(true), 'dismissTo'],
  [() => goToTab('/wallet', { dismiss: false }), 'navigate'],
  [() => navigateToSettings(), 'navigate'],
])('%s: the tabs never stand on other screens', (navigate, asked) => {
  expect(opened(navigate).map(([name]) => name)).toEqual([asked])
})

test.each([
  [() => navigateToExchange('', 'btc'), '/portfolio', { to: 'btc' }, 'dismissTo'],
  [
    () => navigateToEarnFixed({ params: { tab: 'staking', x: 1 } }),
    '/earn',
    { tab: 'fixed', x: '1' },
    'dismissTo',
  ],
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
])('%s: parameters travel as text', (navigate, pathname, params, asked = 'navigate') => {
  expect(opened(navigate)).toEqual([[asked, { pathname, params }]])
})

/** The router takes any text, and shows the home tab for one that leads nowhere. */
test('every path has a page', () => {
  const pages = readdirSync(join(__dirname, '../routes'), { recursive: true, encoding: 'utf8' }).map((file) =>
    `/${file}`.replace(/\/\([^/]+\)/g, '').replace(/(\/index)?\.tsx$/, ''),
  )
  const paths = readFileSync(join(__dirname, 'navigation.ts'), 'utf8').match(/(?<=['`])\/[^'`]*/g) ?? []
  const leadsNowhere = (path: string) => {
    const pattern = new RegExp(`^${path.replace(/\$\{[^}]*\}/g, '[^/]+')}$`)
    return !pages.some((page) => pattern.test(page))
  }
  expect(paths.length).toBeGreaterThan(50)
  expect(paths.filter(leadsNowhere)).toEqual([])
})
