import { useAppSelector } from '@/core/state'

import { displayCurrency } from '../balances/walletSummary'

/**
 * The currency of the prices that the server tells. They come without it, only the wallet's summary names it:
 * undefined until then.
 */
export function usePriceCurrency() {
  const currency = useAppSelector((state) => state.applicationStore.defaultCurrency)
  const isKnown = useAppSelector(
    ({ currenciesStore, statisticsStore }) =>
      displayCurrency({ totalValue: currenciesStore.totalValue ?? undefined, ...statisticsStore }) !==
      undefined,
  )
  const isLoading = useAppSelector((state) => state.currenciesStore.isLoading)
  return { currency: isKnown ? currency : undefined, isAwaited: !isKnown && isLoading }
}
