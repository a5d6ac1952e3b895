/*
 * Shows the staking transactions of the asset given by `useSubject`, in the shared history page.
 */
import { useStakingTransactions } from '../data/staking/useStakingTransactions'
import { HistoryPage } from '../parts/history/HistoryPage'
import { StakingTransactionItem } from '../parts/history/StakingTransactionItem'
import { useSubject } from '../stack/useSubject'

export function EarnStakingHistoryScreen() {
  const asset = useSubject('asset')
  // The key mounts a new list for another asset, so no state of the former one carries over.
  // Without an asset the list is not mounted.
  return asset && <StakingTransactionsList key={asset} asset={asset} />
}

function StakingTransactionsList({ asset }: { asset: string }) {
  const list = useStakingTransactions(asset)
  return (
    <HistoryPage
      list={list}
      Item={StakingTransactionItem}
      emptyText="earn.staking.transactions.empty-list"
      testID="earn-staking-history-screen"
    />
  )
}
