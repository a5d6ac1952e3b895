import { combineReducers, configureStore } from '@reduxjs/toolkit'

import { borrowReducer } from './borrow/data/borrowSlice'
import { cardReducer } from './card/data/cardSlice'
import { applicationReducer, setAppLanguage } from './core/applicationSlice'
import { connectStore } from './core/state'
import { savingsReducer } from './earn/data/savings/savingsSlice'
import { stakingReducer } from './earn/data/staking/stakingSlice'
import { exchangeEstimateReducer } from './exchange/data/exchangeEstimateSlice'
import { exploreProductsReducer } from './home/data/exploreProductsSlice'
import { promoBannersReducer } from './home/data/promoBannersSlice'
import { recommendedSectionReducer } from './home/data/recommendedSectionSlice'
import { onLanguageChange } from './i18n/i18n'
import { featureFlagsReducer } from './integrations/remote-config/featureFlagsSlice'
import { featureSettingsReducer } from './integrations/remote-config/featureSettingsSlice'
import { authReducer } from './session/authSlice'
import { dropFormerSession } from './session/formerSession'
import { isSignedOut } from './session/isSignedOut'
import { referralsReducer } from './settings/data/referrals/referralsSlice'
import { addressBookReducer } from './transfers/data/addressBookSlice'
import { withdrawalReducer } from './transfers/data/withdrawalSlice'
import { assetsReducer } from './wallet/data/assets/assetsSlice'
import { rememberBalances } from './wallet/data/balances/rememberBalances'
import { accountReducer } from './wallet/data/finance/accountSlice'
import { currenciesReducer } from './wallet/data/finance/currenciesSlice'
import { financeReducer } from './wallet/data/finance/financeSlice'
import { statisticsReducer } from './wallet/data/statistics/statisticsSlice'

const rootReducer = combineReducers({
  authStore: authReducer,
  currenciesStore: currenciesReducer,
  applicationStore: applicationReducer,
  accountStore: accountReducer,
  financeStore: financeReducer,
  statisticsStore: statisticsReducer,
  borrowStore: borrowReducer,
  savingsStore: savingsReducer,
  stakingStore: stakingReducer,
  assetsStore: assetsReducer,
  exchangeStore: exchangeEstimateReducer,
  addressBookStore: addressBookReducer,
  withdrawalStore: withdrawalReducer,
  referralsStore: referralsReducer,
  cardStore: cardReducer,
  featureFlags: featureFlagsReducer,
  settings: featureSettingsReducer,
  exploreProductsStore: exploreProductsReducer,
  promoBannersStore: promoBannersReducer,
  recommendedSectionStore: recommendedSectionReducer,
})

export type RootState = ReturnType<typeof rootReducer>

/**
 * What a session's end leaves to the slices themselves: they hold the phone's preferences, the same for every user,
 * or know of several kinds of end. All others begin anew, also those that are added later.
 */
const outlivesSession = (state: RootState) => ({
  authStore: state.authStore,
  applicationStore: state.applicationStore,
  currenciesStore: state.currenciesStore,
  featureFlags: state.featureFlags,
  settings: state.settings,
  exploreProductsStore: state.exploreProductsStore,
  promoBannersStore: state.promoBannersStore,
  recommendedSectionStore: state.recommendedSectionStore,
})

const reducer: typeof rootReducer = (state, action) =>
  rootReducer(state && isSignedOut(action) ? outlivesSession(state as RootState) : state, action)

export const store = configureStore({
  reducer,
  // Rejected actions carry error objects. How long the check for changed records takes depends on the machine.
  middleware: (defaults) =>
    defaults({ serializableCheck: false, immutableCheck: { warnAfter: Infinity } }).concat(
      dropFormerSession,
      rememberBalances,
    ),
})

export type AppDispatch = typeof store.dispatch

connectStore(store)
onLanguageChange((language) => store.dispatch(setAppLanguage(language)))
