import { requiredPart } from '@/core/api/requiredPart'
import { createAppThunk, type ThunkTools } from '@/core/state'
import type { Money } from '@/exchange/data/ExchangeAPI'

import {
  buildReportRequestBody,
  type StatementPeriod,
  type StatementReport,
  type StatementReportFormat,
} from './statementReport'
import { StatisticsAPI } from './StatisticsAPI'
import { readWalletSummary } from '../balances/walletSummary'

function statisticsAction<Result, Argument = void>(
  type: string,
  run: (api: StatisticsAPI, argument: Argument, tools: ThunkTools) => Promise<Result>,
) {
  return createAppThunk<Result, Argument>(type, async (argument, tools) =>
    run(await StatisticsAPI.open(tools.dispatch), argument, tools),
  )
}

export const fetchHomeTotalBalance = statisticsAction('statistics/fetchHomeTotalBalance', async (api) =>
  requiredPart((await api.fetchHomeTotalBalance()).result),
)

/** What lies in savings, and what it has earned; null where the server cannot tell. */
export interface EarnTotalBalance {
  total_balance_eq: Money | null
  total_interest_eq: Money | null
}

export const fetchEarnTotalBalance = statisticsAction(
  'statistics/fetchEarnTotalBalance',
  async (api): Promise<EarnTotalBalance> => {
    const { eq_asset, total_balance, total_earned } = requiredPart((await api.fetchEarnTotalBalance()).result)
    const money = (amount: unknown) => (typeof amount === 'string' ? { asset: eq_asset, amount } : null)
    return { total_balance_eq: money(total_balance), total_interest_eq: money(total_earned) }
  },
)

export const fetchWalletSummary = statisticsAction(
  'statistics/fetchWalletSummary',
  async (api, request: { period: string }) =>
    readWalletSummary(requiredPart((await api.fetchWalletSummary(request)).result)),
)

export const fetchPortfolioBalanceHistory = statisticsAction(
  'statistics/fetchPortfolioBalanceHistory',
  async (api, request: Record<string, unknown>) => (await api.fetchPortfolioBalanceHistory(request)).result,
)

/** Aborting the dispatched action ends the download. */
export const generateStatementReport = statisticsAction(
  'statements/generateStatementReport',
  async (
    api,
    { period, format }: { period: StatementPeriod; format: StatementReportFormat },
    { signal },
  ): Promise<StatementReport> => api.downloadWalletReport(format, buildReportRequestBody(period), signal),
)
