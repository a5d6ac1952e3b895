import { useComingToFront } from '@/core/hooks/useComingToFront'
import { useAppDispatch, useAppSelector } from '@/core/state'

import { fetchRecentPayments } from './financeActions'
import { setIsVisiblePendingTransfers } from './financeSlice'

/** The transfers under way, asked for each time the screen comes to the front. */
export function usePendingTransfers() {
  const dispatch = useAppDispatch()
  const payments = useAppSelector((state) => state.financeStore.recentPayments)
  const isLoading = useAppSelector((state) => state.financeStore.recentPaymentsIsLoading)
  const isVisible = useAppSelector((state) => state.financeStore.isVisiblePendingTransfers)

  useComingToFront(() => dispatch(fetchRecentPayments()))

  return {
    payments,
    isLoading,
    isVisible,
    hidePendingTransfers: () => dispatch(setIsVisiblePendingTransfers(false)),
  }
}
