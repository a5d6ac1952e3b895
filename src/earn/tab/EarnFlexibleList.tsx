import { usePullToRefresh } from '@/ui/scroll/usePullToRefresh'

import { EarnList, type SegmentProps } from './EarnList'
import { useSegmentLoad } from './useSegmentLoad'
import { useSavingsData } from '../data/savings/useSavingsData'
import { useAssetRecords } from '../data/useAssetRecords'
import { useRefetchOnCurrencyChange } from '../data/useRefetchOnCurrencyChange'
import { useWalletReload } from '../data/useWalletReload'
import { EarnCard } from '../parts/cards/EarnCard'

export function EarnFlexibleList(segment: SegmentProps) {
  const { earnItems, isLoadingList, fetchAccounts, fetchSummary } = useSavingsData()
  const reloadWallet = useWalletReload()
  const { state, reload } = useSegmentLoad(fetchAccounts)
  const empty = earnItems.length === 0
  useRefetchOnCurrencyChange(fetchAccounts)
  useAssetRecords(earnItems.map(({ currency }) => currency))

  const { refreshControl } = usePullToRefresh(async () => {
    await reload()
    await reloadWallet()
    await fetchSummary()
  })

  return (
    <EarnList
      {...segment}
      load={!empty ? 'loaded' : isLoadingList ? 'awaited' : state}
      onRetry={reload}
      refreshControl={refreshControl}
    >
      {earnItems.map((item) => (
        <EarnCard key={item.id} data={item} />
      ))}
    </EarnList>
  )
}
