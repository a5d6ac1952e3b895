import { createAppThunk } from '@/core/state'

import {
  ExchangeAPI,
  type ExchangeEstimateRequest,
  type ExchangeExecuteRequest,
  type ExchangeHistoryRequest,
  type ExchangeRateRequest,
} from './ExchangeAPI'

function exchangeAction<Request, Result>(
  type: string,
  run: (api: ExchangeAPI, request: Request) => Promise<Result>,
) {
  return createAppThunk<Result, Request>(`exchange/${type}`, async (request, { dispatch }) =>
    run(await ExchangeAPI.open(dispatch), request),
  )
}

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
