/*
 * Feeds an infinite list with the transactions of one stake: a page request becomes an offset and
 * a limit, goes out through a store action, and returns as records with the total count.
 */
import { useInfiniteScroll } from '@/core/hooks/useInfiniteScroll'
import { useAppDispatch } from '@/core/state'
import { useError } from '@/ui/feedback/useError'

import { fetchStakingTransactions } from './stakingActions'
import { toPaging } from '../transactionPages'

/** The history of one stake, page by page. */
export function useStakingTransactions(asset: string, pageSize?: number) {
  const dispatch = useAppDispatch()
  const { errorAlert } = useError()
  return useInfiniteScroll(
    async (page) => {
      // Page 3 of 20 asks for offset 40 and limit 20. Without unwrap a rejected action would
      // resolve like any other result and the error callback would not hear of it.
      const { transactions, count } = await dispatch(
        fetchStakingTransactions({ asset, ...toPaging(page) }),
      ).unwrap()
      return { records: transactions, count }
    },
    (error) => errorAlert(error),
    pageSize,
  )
}
