/*
 * Wraps the calls of `ExchangeAPI` as store actions under the prefix `exchange/`. Each hands its
 * argument to the matching method, and the estimate slice follows two of them, estimate and
 * execute, from pending to their end.
 */
import { apiActions } from '@/core/state'

import {
  ExchangeAPI,
  type ExchangeEstimateRequest,
  type ExchangeExecuteRequest,
  type ExchangeHistoryRequest,
  type ExchangeRateRequest,
} from './ExchangeAPI'

const exchangeAction = apiActions((dispatch) => ExchangeAPI.open(dispatch), 'exchange/')

export const fetchExchangeRate = exchangeAction('rate', (api, pair: ExchangeRateRequest) => api.rate(pair))

export const fetchExchangeEstimate = exchangeAction('estimate', (api, request: ExchangeEstimateRequest) =>
  api.estimate(request),
)

export const fetchExchangeExecute = exchangeAction('execute', (api, request: ExchangeExecuteRequest) =>
  api.execute(request),
)

export const fetchExchangeHistory = exchangeAction('history', (api, request: ExchangeHistoryRequest) =>
  api.history(request),
)
