import { BaseAPI } from '@/core/api/BaseAPI'
import {
  decimal,
  identifier,
  money,
  optional,
  present,
  readResult,
  record,
  type Money,
  type Read,
} from '@/core/api/readers'
import { config } from '@/core/config'

const price = record({ amount: decimal })

const exchangeRate = record({ average_price: price })
export type ExchangeRate = Read<typeof exchangeRate>

const exchangeEstimate = record({
  operation_id: identifier,
  from: money,
  to: money,
  /** Already taken off what the user receives. */
  fee: money,
  market_price: optional(price),
  /** What one unit brings in this estimate. */
  average_price: price,
})
export type ExchangeEstimate = Read<typeof exchangeEstimate>

/** Codes are in upper case in all requests. */
export interface ExchangeRateRequest {
  from_asset: string
  to_asset: string
}

/** The side that carries an amount is the one the user typed. */
export type ExchangeEstimateRequest = { from: Money; to_asset: string } | { from_asset: string; to: Money }

export interface ExchangeExecuteRequest {
  operation_id: string
  from: Money
  to_estimated: Money
}

export interface ExchangeHistoryRequest {
  limit?: number
  offset?: number
}

/** None of these requests ends a session. */
export class ExchangeAPI extends BaseAPI {
  get base() {
    return `${config().baseURL}/product/application/exchanger`
  }

  /** The price of one unit of `from_asset` in `to_asset`. */
  async rate(pair: ExchangeRateRequest) {
    return readResult(exchangeRate, await this.doPost('v1/exchange/rate', pair))
  }

  async estimate(request: ExchangeEstimateRequest) {
    return readResult(exchangeEstimate, await this.doPost('v1/exchange/estimate', request))
  }

  async execute(request: ExchangeExecuteRequest) {
    return readResult(present, await this.doPost('v1/exchange/execute', request))
  }

  async history(request: ExchangeHistoryRequest) {
    return readResult(present, await this.doPost('v1/exchange/history', request))
  }
}
