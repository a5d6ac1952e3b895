import type { CachedDataRecord } from '@/core/asyncStorage'
import { dispatch } from '@/core/state'

import { totalValue, type AssetTotalBalance } from './walletSummary'
import { balancesRestored, fetchBalances } from '../finance/financeActions'

/**
 * Shows the balances of the last run, if all of them are there, while the fresh ones are on their way. Nobody
 * waits for those: the screens have their own way of loading.
 */
export async function restoreBalances(cached: CachedDataRecord): Promise<void> {
  const { config, balances, total_value, statisticsTotalBalance: total } = cached
  const totalByAsset = parseRecord(cached.statisticsTotalBalanceByAsset)
  if (config?.currencies && balances && total_value && total && totalByAsset) {
    dispatch(
      balancesRestored({
        currencies: config.currencies,
        balances,
        totalValue: totalValue(total_value.currency, total_value.value),
        total,
        totalByAsset,
      }),
    )
  }
  void dispatch(fetchBalances())
}

function parseRecord(text: string | undefined): Record<string, AssetTotalBalance> | null {
  try {
    const record: Record<string, AssetTotalBalance> | null = JSON.parse(text ?? '')
    return typeof record === 'object' ? record : null
  } catch {
    return null
  }
}
