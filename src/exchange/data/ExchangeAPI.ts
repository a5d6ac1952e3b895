import { BaseAPI } from '@/core/api/BaseAPI'
import { config } from '@/core/config'

/** An amount with its asset: the code in upper case, the amount as decimal text. */
export interface Money {
  asset: string
  amount: string
}

/** The side that carries an amount is the one the user typed. */
export type ExchangeEstimateRequest = { from: Money; to_asset: string } | { from_asset: string; to: Money }

export interface ExchangeEstimate {
  operation_id: string
  from: Money
  to: Money
  /** Already taken off what the user receives. */
  fee: Money
  market_price: { amount: string }
  average_price: { amount: string }
}

export interface ExchangeExecuteRequest {
  operation_id: string
  from: Money
  to_estimated: Money
}

export class ExchangeAPI extends BaseAPI {
  get base() {
    return `${config().baseURL}/product/application/exchanger`
  }

  /** The price of one unit of `from_asset` in `to_asset`. */
  rate(pair: { from_asset: string; to_asset: string }) {
    return this.doPost<{ result: { average_price: { amount: string } } }>('v1/exchange/rate', pair)
  }

  estimate(request: ExchangeEstimateRequest) {
    return this.doPost<{ result: ExchangeEstimate }>('v1/exchange/estimate', request)
  }

  execute(request: ExchangeExecuteRequest) {
    return this.doPost<{ result: unknown }>('v1/exchange/execute', request)
  }
}
