import type { AxiosResponse } from 'axios'

import { BaseAPI, pathSegment } from '@/core/api/BaseAPI'
import { config } from '@/core/config'

import {
  assertValidReportCsv,
  getHeaderValue,
  isCsvContentType,
  parseWalletReportResponseData,
  resolveReportFilename,
  type StatementReport,
} from './statementReport'
import type { WalletSummaryResult } from '../balances/walletSummary'

/** What the user owns in all parts of the app; decimal texts in the display currency. */
export interface HomeTotalBalanceResult {
  eq_asset: string
  total: string
  wallet: string
  earn: string
  trade: string
  collateral: string
}

/** Totals and reports. Every request ends a session that the server no longer knows. */
export class StatisticsAPI extends BaseAPI {
  get base() {
    return `${config().baseURL}/product/application/stats/v1`
  }

  handleRequest<Body>(request: Promise<AxiosResponse<Body>>): Promise<Body> {
    return this.auth_redirect(super.handleRequest(request))
  }

  fetchWalletSummary(request: { period: string }) {
    return this.doPost<{ result?: WalletSummaryResult }>('wallet/summary', request)
  }

  fetchPortfolioBalanceHistory(request: Record<string, unknown>) {
    return this.doPost<{ result?: unknown }>('portfolio/history', request)
  }

  fetchHomeTotalBalance() {
    return this.doPost<{ result?: HomeTotalBalanceResult }>('home/total-balance', {})
  }

  fetchEarnTotalBalance() {
    return this.doPost<{ result?: { eq_asset: string; total_balance?: unknown; total_earned?: unknown } }>(
      'earn/total-balance',
      {},
    )
  }

  /** A report takes as long as it takes: only the signal ends the wait. */
  async downloadWalletReport(format: string, body: object, signal?: AbortSignal): Promise<StatementReport> {
    const url = this.makeURL(`wallet/report/${pathSegment(format)}`)
    const request = this.provider.post<unknown>(url, body, {
      headers: { Accept: 'text/csv' },
      timeout: 0,
      signal,
      responseType: 'text',
      transformResponse: (data, headers, status) =>
        parseWalletReportResponseData(data, status, getHeaderValue(headers, 'Content-Type')),
    })
    return this.handleRequest(request.then((answer) => readReport(format, answer)))
  }
}

function readReport(format: string, answer: AxiosResponse<unknown>): AxiosResponse<StatementReport> {
  const { data, headers } = answer
  if (!isCsvContentType(getHeaderValue(headers, 'Content-Type')) || typeof data !== 'string') {
    throw new Error('Statement report response is not text/csv')
  }
  assertValidReportCsv(data)
  const filename = resolveReportFilename(format, getHeaderValue(headers, 'Content-Disposition'))
  return { ...answer, data: { content: data, filename } }
}
