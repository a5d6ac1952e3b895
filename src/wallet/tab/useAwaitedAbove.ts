import { useEffect, useState } from 'react'

import { useAppSelector } from '@/core/state'

/** Milliseconds. Balances are worth more than a calm page. */
const PATIENCE = 1000

/**
 * The cards and the transfers under way stand above the assets. While all are being loaded for the first time, the
 * assets hold back for a moment, so that they need not move down as soon as they are there.
 */
export function useAwaitedAbove(): boolean {
  const isLoading = useAppSelector(
    ({ financeStore, cardStore }) => financeStore.recentPaymentsIsLoading || cardStore.loadingState.cards,
  )
  const [wasLoading, setWasLoading] = useState(isLoading)
  const [awaited, setAwaited] = useState(
    useAppSelector((state) => !state.assetsStore.assetsList.wallet.length),
  )

  if (isLoading !== wasLoading) {
    setWasLoading(isLoading)
    if (wasLoading) setAwaited(false)
  }
  useEffect(() => {
    const timer = setTimeout(() => setAwaited(false), PATIENCE)
    return () => clearTimeout(timer)
  }, [])

  return awaited
}
