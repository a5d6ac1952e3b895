import type { Money } from '@/core/api/readers'
import { endingLostSession } from '@/core/api/sessionLost'
import { apiActions, createAppThunk } from '@/core/state'

import { homeTotal } from './earlyHomeTotal'
import { StatisticsAPI } from './StatisticsAPI'

const statisticsAction = apiActions((dispatch) => StatisticsAPI.open(dispatch))

export const fetchHomeTotalBalance = createAppThunk(
  'statistics/fetchHomeTotalBalance',
  (_: void, { dispatch }) => endingLostSession(homeTotal(dispatch), dispatch),
)

/** What lies in savings, and what it has earned; null where the server cannot tell. */
export interface EarnTotalBalance {
  total_balance_eq: Money | null
  total_interest_eq: Money | null
}

export const fetchEarnTotalBalance = statisticsAction(
  'statistics/fetchEarnTotalBalance',
  async (api): Promise<EarnTotalBalance> => {
    const { eq_asset, total_balance, total_earned } = await api.fetchEarnTotalBalance()
    const money = (amount: string | null) => (amount === null ? null : { asset: eq_asset, amount })
    return { total_balance_eq: money(total_balance), total_interest_eq: money(total_earned) }
  },
)

export const fetchWalletSummary = statisticsAction(
  'statistics/fetchWalletSummary',
  (api, request: { period: string }) => api.fetchWalletSummary(request),
)

export const fetchPortfolioBalanceHistory = statisticsAction(
  'statistics/fetchPortfolioBalanceHistory',
  (api, request: Record<string, unknown>) => api.fetchPortfolioBalanceHistory(request),
)
