import type { AxiosResponse } from 'axios'

import { BaseAPI } from '@/core/api/BaseAPI'
import {
  decimal,
  filledText,
  nullable,
  orElse,
  present,
  readResult,
  record,
  type Read,
} from '@/core/api/readers'
import { config } from '@/core/config'

import { walletSummary } from '../balances/walletSummary'

/** What the user owns in all parts of the app; decimal texts in the display currency, empty for an unknown part. */
const homeTotalBalance = record({
  eq_asset: filledText,
  total: orElse(decimal, ''),
  wallet: orElse(decimal, ''),
  earn: orElse(decimal, ''),
  trade: orElse(decimal, ''),
  collateral: orElse(decimal, ''),
})
export type HomeTotalBalanceResult = Read<typeof homeTotalBalance>

const earnTotalBalance = record({
  eq_asset: filledText,
  total_balance: nullable(decimal),
  total_earned: nullable(decimal),
})

/** Totals of the account. Every request ends a session that the server no longer knows. */
export class StatisticsAPI extends BaseAPI {
  get base() {
    return `${config().baseURL}/product/application/stats/v1`
  }

  handleRequest<Body>(request: Promise<AxiosResponse<Body>>): Promise<Body> {
    return this.auth_redirect(super.handleRequest(request))
  }

  async fetchWalletSummary(request: { period: string }) {
    return readResult(walletSummary, await this.doPost('wallet/summary', request))
  }

  async fetchPortfolioBalanceHistory(request: Record<string, unknown>) {
    return readResult(present, await this.doPost('portfolio/history', request))
  }

  async fetchHomeTotalBalance() {
    return readResult(homeTotalBalance, await this.doPost('home/total-balance', {}))
  }

  async fetchEarnTotalBalance() {
    return readResult(earnTotalBalance, await this.doPost('earn/total-balance', {}))
  }
}
