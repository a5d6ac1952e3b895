import { setHiddenBalances } from '@/core/applicationSlice'
import { setLanguage } from '@/i18n/i18n'
import { readAccountRecord } from '@/session/accountRecord'
import { initialize, logout } from '@/session/authActions'
import { clear } from '@/session/authSlice'

import { dismissPromoBanner } from './home/data/promoBannersSlice'
import { store } from './store'
import { totalValue, unknownTotal } from './wallet/data/balances/walletSummary'
import { fetchConfig } from './wallet/data/finance/currenciesActions'
import { balancesRestored } from './wallet/data/finance/financeActions'
import { setIsVisiblePendingTransfers } from './wallet/data/finance/financeSlice'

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

test('the store follows the language of the translator', () => {
  setLanguage('ja')
  expect(store.getState().applicationStore.language).toBe('ja')
})
