import { setHiddenBalances } from '@/core/applicationSlice'
import { isSameData } from '@/core/isSameData'
import { ENames, setSecureStorage } from '@/core/storage/secureStorage'
import { answerRequests, type TestAnswer, type TestRequest } from '@/device/preview/answerRequests'
import { setLanguage } from '@/i18n/i18n'
import { readAccountRecord } from '@/session/accountRecord'
import { initialize, logout } from '@/session/authActions'
import { clear } from '@/session/authSlice'

import { fetchSecuredFinancingList, fetchSecuredFinancingOverview } from './borrow/data/borrowActions'
import { fetchCards } from './card/data/cardActions'
import { fetchFlexTariffs, fetchSavingsAccounts } from './earn/data/savings/savingsActions'
import { fetchStakingPositions } from './earn/data/staking/stakingActions'
import { fetchExchangeEstimate } from './exchange/data/exchangeActions'
import { dismissPromoBanner } from './home/data/promoBannersSlice'
import { fetchReferralProgram } from './settings/data/referrals/referralsActions'
import { type RootState, store } from './store'
import { fetchWalletAddresses } from './transfers/data/addressBookActions'
import { withdrawalAccepted } from './transfers/data/withdrawalSlice'
import { createBackend } from '../sandbox/machinery/backend'
import type { User } from '../sandbox/world/state'
import { totalValue, unknownTotal } from './wallet/data/balances/walletSummary'
import { fetchConfig } from './wallet/data/finance/currenciesActions'
import { balancesRestored, fetchBalances, fetchRecentPayments } from './wallet/data/finance/financeActions'
import { setIsVisiblePendingTransfers } from './wallet/data/finance/financeSlice'
import { fetchHomeTotalBalance } from './wallet/data/statistics/statisticsActions'

const account = readAccountRecord({ id: '100101', email: 'anna@example.com' })

function useTheApp(): void {
  store.dispatch(initialize.fulfilled(account, '1'))
  const total = { ...unknownTotal, amountEquivalent: '1200' }
  store.dispatch(fetchConfig.fulfilled({ currencies: {}, gates_common: {}, circle_enabled: false }, '1'))
  store.dispatch(balancesRestored({ currencies: {}, total, totalValue: totalValue('EUR', '1200') }))
  store.dispatch(setIsVisiblePendingTransfers(false))
  store.dispatch(dismissPromoBanner('savings'))
  store.dispatch(setHiddenBalances(true))
}

test.each([
  ['the session is lost', clear(), ['savings']],
  ['the user signs out', logout.fulfilled({}, '2'), []],
])('when %s, nothing of the account is left and preferences stay', (_, end, dismissedIds) => {
  const { statisticsStore, financeStore, borrowStore } = store.getState()
  useTheApp()
  expect(store.getState().borrowStore.userIdentity.userId).toBe('100101')

  store.dispatch(end)
  expect(store.getState()).toMatchObject({
    statisticsStore,
    financeStore,
    borrowStore,
    currenciesStore: { totalValue: null, isLoading: true, gatesConfig: {} },
    promoBannersStore: { dismissedIds },
    applicationStore: { hiddenBalances: true },
    authStore: { loggedIn: false },
  })
})

const backend = createBackend(0)

async function askBackend({ method, path, headers, body, query }: TestRequest): Promise<TestAnswer> {
  const { reply } = await backend({ method, path, query, headers, body, origin: 'http://localhost' })
  return { ...reply }
}

const control = async (method: string, path: string, body?: unknown) =>
  (await askBackend({ method, path: `/sandbox/${path}`, query: {}, headers: {}, body })).body

/** One user who has what all others have. */
async function openRichSession() {
  const has = (name: string) => control('GET', `users/${name}@example.com`) as Promise<User>
  const { savings, staking } = await has('gina')
  const { credit_lines, credit_line_operations } = await has('hugo')
  const { address_book } = await has('ben')
  const more = { savings, staking, credit_lines, credit_line_operations, address_book }
  await control('PATCH', 'users/iris@example.com', more)
  await control('POST', 'sessions', { user: 'iris@example.com', id: 'session-1' })
  await setSecureStorage(ENames.sid, 'session-1')
  answerRequests(askBackend)
}

test('after a round through the whole app nothing of its user is left', async () => {
  const { dispatch, getState } = store
  const before = getState()
  const slices = Object.keys(before) as (keyof RootState)[]
  const isAsBefore = (name: keyof RootState) => isSameData(getState()[name], before[name])
  await openRichSession()
  await dispatch(initialize()).unwrap()

  const page = { limit: 5, offset: 0 }
  const outcomes = await Promise.all([
    dispatch(fetchBalances()),
    dispatch(fetchHomeTotalBalance()),
    dispatch(fetchRecentPayments()),
    dispatch(fetchFlexTariffs()),
    dispatch(fetchSavingsAccounts()),
    dispatch(fetchStakingPositions({})),
    dispatch(fetchSecuredFinancingOverview()),
    dispatch(fetchSecuredFinancingList(page)),
    dispatch(fetchExchangeEstimate({ from_asset: 'BTC', to: { asset: 'EUR', amount: '100' } })),
    dispatch(fetchWalletAddresses()),
    dispatch(fetchReferralProgram()),
    dispatch(fetchCards()),
  ])
  dispatch(withdrawalAccepted())
  expect(outcomes.filter(({ meta }) => meta.requestStatus !== 'fulfilled')).toEqual([])
  // Whoever adds a slice for a user's data adds what fills it to the round.
  const withoutUserData = [
    'applicationStore',
    'accountStore',
    'featureFlags',
    'settings',
    'exploreProductsStore',
    'promoBannersStore',
    'recommendedSectionStore',
  ]
  expect(slices.filter(isAsBefore)).toEqual(withoutUserData)

  await dispatch(logout()).unwrap()
  // The configuration of the currencies is the same for every user.
  expect(slices.filter((name) => !isAsBefore(name))).toEqual(['authStore', 'currenciesStore'])
  expect(JSON.stringify(getState())).not.toMatch(/iris|Keller|100109/i)
})

test('the store follows the language of the translator', () => {
  setLanguage('ja')
  expect(store.getState().applicationStore.language).toBe('ja')
})
