import { useInfiniteScroll } from '@/core/hooks/useInfiniteScroll'
import { useAppDispatch } from '@/core/state'
import { useError } from '@/ui/feedback/useError'

import { fetchSavingsTransactions } from '../data/savings/savingsActions'
import { toPaging } from '../data/transactionPages'
import { EarnTransactionItem } from '../parts/history/EarnTransactionItem'
import { HistoryPage } from '../parts/history/HistoryPage'
import { useSubject } from '../stack/useSubject'

export function EarnHistoryPage() {
  const id = useSubject('id')
  return id && <EarnTransactionsList key={id} tariffId={id} />
}

function EarnTransactionsList({ tariffId }: { tariffId: string }) {
  const dispatch = useAppDispatch()
  const { errorAlert } = useError()
  const list = useInfiniteScroll(
    async (page) => {
      const request = fetchSavingsTransactions({ tariff_id: tariffId, ...toPaging(page) })
      const { transactions, count } = await dispatch(request).unwrap()
      return { records: transactions, count }
    },
    (error) => errorAlert(error),
  )
  return (
    <HistoryPage
      list={list}
      Item={EarnTransactionItem}
      emptyText="earn.transactions.empty-list"
      testID="earn-history-screen"
    />
  )
}
