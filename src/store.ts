import { combineReducers, configureStore } from '@reduxjs/toolkit'

import { borrowReducer } from './borrow/borrowSlice'
import { cardReducer } from './card/cardSlice'
import { applicationReducer, setAppLanguage } from './core/applicationSlice'
import { connectStore } from './core/state'
import { savingsReducer } from './earn/savingsSlice'
import { stakingReducer } from './earn/stakingSlice'
import { exchangeEstimateReducer } from './exchange/exchangeEstimateSlice'
import { exploreProductsReducer } from './home/exploreProductsSlice'
import { promoBannersReducer } from './home/promoBannersSlice'
import { recommendedSectionReducer } from './home/recommendedSectionSlice'
import { onLanguageChange } from './i18n/i18n'
import { featureFlagsReducer } from './integrations/remote-config/featureFlagsSlice'
import { featureSettingsReducer } from './integrations/remote-config/featureSettingsSlice'
import { authReducer } from './session/authSlice'
import { dropFormerSession } from './session/formerSession'
import { referralsReducer } from './settings/referralsSlice'
import { addressBookReducer } from './transfers/addressBookSlice'
import { accountReducer } from './wallet/accountSlice'
import { assetsReducer } from './wallet/assetsSlice'
import { currenciesReducer } from './wallet/currenciesSlice'
import { financeReducer } from './wallet/financeSlice'
import { rememberBalances } from './wallet/rememberBalances'
import { statisticsReducer } from './wallet/statisticsSlice'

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
  referralsStore: referralsReducer,
  cardStore: cardReducer,
  featureFlags: featureFlagsReducer,
  settings: featureSettingsReducer,
  exploreProductsStore: exploreProductsReducer,
  promoBannersStore: promoBannersReducer,
  recommendedSectionStore: recommendedSectionReducer,
})

export type RootState = ReturnType<typeof rootReducer>

export const store = configureStore({
  reducer: rootReducer,
  // Rejected actions carry error objects.
  middleware: (defaults) =>
    defaults({ serializableCheck: false }).concat(dropFormerSession, rememberBalances),
})

export type AppDispatch = typeof store.dispatch

connectStore(store)
onLanguageChange((language) => store.dispatch(setAppLanguage(language)))
