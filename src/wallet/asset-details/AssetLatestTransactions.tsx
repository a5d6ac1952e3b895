import { useEffect, useEffectEvent, useState } from 'react'

import { usePollWhileFocused } from '@/core/hooks/usePollWhileFocused'
import { useAppDispatch } from '@/core/state'
import { useLocale } from '@/i18n/useLocale'
import { navigateToWalletHistory } from '@/shell/navigation'
import { UiTouchable } from '@/ui/controls/UiTouchable'
import { useError } from '@/ui/feedback/useError'

import type { WalletTransaction } from '../data/balances/WalletsAPI'
import { fetchTransactions } from '../data/finance/financeActions'
import { LatestTransactionsSection } from '../parts/LatestTransactionsSection'
import { openTransaction } from '../parts/openTransaction'
import { TransactionsListItem } from '../parts/TransactionsListItem'

export function AssetLatestTransactions({ assetCode, limit = 5 }: { assetCode: string; limit?: number }) {
  const { t } = useLocale()
  const dispatch = useAppDispatch()
  const { errorAlert } = useError()
  const [items, setItems] = useState<WalletTransaction[]>([])
  const [isLoading, setIsLoading] = useState(true)
  const [refreshes, setRefreshes] = useState(0)
  usePollWhileFocused(() => setRefreshes(refreshes + 1), { fetchOnFocus: false })

  const showError = useEffectEvent((error: unknown) => refreshes === 0 && errorAlert(error))
  useEffect(() => {
    let wanted = true
    void dispatch(fetchTransactions({ page: 1, page_size: limit, currency: assetCode })).then((outcome) => {
      if (fetchTransactions.rejected.match(outcome)) showError(outcome.payload)
      else if (wanted) setItems(outcome.payload.records)
      if (wanted) setIsLoading(false)
    })
    return () => {
      wanted = false
    }
  }, [dispatch, assetCode, limit, refreshes])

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
