import { useIsFocused } from 'expo-router'
import { useEffect } from 'react'

import { useAppDispatch, useAppSelector } from '@/core/state'
import { appState } from '@/device/appState'

import { fetchRecentPayments } from './financeActions'
import { setIsVisiblePendingTransfers } from './financeSlice'

/** The transfers under way, asked for each time the screen comes to the front, alone or with the whole app. */
export function usePendingTransfers() {
  const dispatch = useAppDispatch()
  const focused = useIsFocused()
  const payments = useAppSelector((state) => state.financeStore.recentPayments)
  const isLoading = useAppSelector((state) => state.financeStore.recentPaymentsIsLoading)
  const isVisible = useAppSelector((state) => state.financeStore.isVisiblePendingTransfers)

  useEffect(() => {
    if (!focused) return undefined
    const load = () => void dispatch(fetchRecentPayments())
    load()
    return appState.onChange((state) => state === 'active' && load())
  }, [dispatch, focused])

  return {
    payments,
    isLoading,
    isVisible,
    hidePendingTransfers: () => dispatch(setIsVisiblePendingTransfers(false)),
  }
}
