import { useAppSelector } from '@/core/state'

/**
 * The currency in which an asset's value is told. The total does not always have the same: while an asset has no
 * price there is none, and the last one stays, be it in another currency.
 */
export function useValueCurrency(code: string): string | undefined {
  return useAppSelector(
    ({ currenciesStore, statisticsStore }) =>
      statisticsStore.totalByAsset[code]?.assetEquivalent || currenciesStore.totalValue?.currency.code,
  )
}
