import { apiActions } from '@/core/state'

import { FinanceBaseAPI } from './FinanceAPI'

const currenciesAction = apiActions((dispatch) => FinanceBaseAPI.open(dispatch), 'currencies/')

/** Which assets there are, and how money gets in and out of each. */
export const fetchConfig = currenciesAction('fetchConfig', (api) => api.fetchConfig())

/** The same for one asset, where it has to be fresh. */
export const fetchCurrencyConfig = currenciesAction('fetchCurrencyConfig', (api, code: string) =>
  api.fetchCurrencyConfig(code),
)
