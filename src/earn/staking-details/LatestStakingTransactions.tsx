import { useEffect, useEffectEvent, useState } from 'react'

import { useLocale } from '@/i18n/useLocale'
import { navigateToEarnStakingHistory } from '@/shell/navigation'
import { LatestTransactionsSection } from '@/wallet/parts/LatestTransactionsSection'

import { useStakingTransactions } from '../data/staking/useStakingTransactions'
import { LATEST_COUNT } from '../data/transactionPages'
import { StakingTransactionItem } from '../parts/history/StakingTransactionItem'

/** Draws nothing while there are none. Every new `refreshKey` loads them again. */
export function LatestStakingTransactions({ asset, refreshKey }: { asset: string; refreshKey: number }) {
  const { t } = useLocale()
  const { items, refreshData } = useStakingTransactions(asset, LATEST_COUNT)
  const [firstKey] = useState(refreshKey)
  const refresh = useEffectEvent(() => void refreshData())
  useEffect(() => {
    if (refreshKey !== firstKey) refresh()
  }, [refreshKey, firstKey])

  return (
    <LatestTransactionsSection
      title={t('earn.staking.transactions.latest')}
      viewAllLabel={t('earn.staking.transactions.view-all')}
      items={items.slice(0, LATEST_COUNT)}
      isLoading={false}
      renderItem={(item) => <StakingTransactionItem item={item} />}
      keyExtractor={({ id }) => id}
      onViewAllPress={() => navigateToEarnStakingHistory(asset)}
    />
  )
}
