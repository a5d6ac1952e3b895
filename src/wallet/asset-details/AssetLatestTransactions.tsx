import { useEffect, useEffectEvent, useState } from 'react'

import { usePollWhileFocused } from '@/core/hooks/usePollWhileFocused'
import { useLocale } from '@/i18n/useLocale'
import { navigateToWalletHistory } from '@/shell/navigation'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { useActionRunner } from '@/ui/feedback/useActionRunner'

import type { WalletTransaction } from '../data/balances/WalletsAPI'
import { fetchTransactions } from '../data/finance/financeActions'
import { LatestTransactionsSection } from '../parts/LatestTransactionsSection'
import { openTransaction } from '../parts/openTransaction'
import { TransactionsListItem } from '../parts/TransactionsListItem'

export function AssetLatestTransactions({ assetCode, limit = 5 }: { assetCode: string; limit?: number }) {
  const { t } = useLocale()
  const run = useActionRunner()
  const [items, setItems] = useState<WalletTransaction[]>([])
  const [isLoading, setIsLoading] = useState(true)
  const [refreshes, setRefreshes] = useState(0)
  usePollWhileFocused(() => setRefreshes(refreshes + 1), { fetchOnFocus: false })

  const load = useEffectEvent(() =>
    run(fetchTransactions({ page: 1, page_size: limit, currency: assetCode }), {
      withoutErrorAlert: refreshes > 0,
    }),
  )
  useEffect(() => {
    let wanted = true
    void load().then((answer) => {
      if (!wanted) return
      if (answer) setItems(answer.records)
      setIsLoading(false)
    })
    return () => {
      wanted = false
    }
  }, [assetCode, limit, refreshes])

  return (
    <LatestTransactionsSection
      title={t('asset-screen.latest-transactions')}
      viewAllLabel={t('asset-screen.view-all')}
      items={items}
      isLoading={isLoading}
      keyExtractor={(item, index) => `asset-tx-${item.created_at}-${index}`}
      renderItem={(item) => (
        <UiTouchable role="button" onPress={() => openTransaction(item)}>
          <TransactionsListItem item={item} />
        </UiTouchable>
      )}
      onViewAllPress={() => navigateToWalletHistory({ tab: 'transactions', currency: assetCode })}
    />
  )
}
