/*
 * Shows one card for each flexible savings account, fetched at first, after a change of currency
 * and on a pull. Placeholders appear while there are no accounts and the first load is not over;
 * after that an empty list leaves just the header.
 */
import { useFirstLoad } from '@/core/hooks/useFirstLoad'
import { useRefetchOnCurrencyChange } from '@/core/hooks/useRefetchOnCurrencyChange'
import { usePullToRefresh } from '@/ui/scroll/usePullToRefresh'

import { EarnList, type SegmentProps } from './EarnList'
import { useSavingsData } from '../data/savings/useSavingsData'
import { useAssetRecords } from '../data/useAssetRecords'
import { useWalletReload } from '../data/useWalletReload'
import { EarnCard } from '../parts/cards/EarnCard'

export function EarnFlexibleList(segment: SegmentProps) {
  const { earnItems, fetchAccounts, fetchSummary } = useSavingsData()
  const reloadWallet = useWalletReload()
  const loaded = useFirstLoad(fetchAccounts)
  useRefetchOnCurrencyChange(fetchAccounts)
  useAssetRecords(earnItems.map(({ currency }) => currency))

  // The steps run in sequence, accounts first because they are what this page shows, and the pull
  // lasts until the summary is in.
  const { refreshControl } = usePullToRefresh(async () => {
    await fetchAccounts()
    await reloadWallet()
    await fetchSummary()
  })

  return (
    <EarnList {...segment} loading={earnItems.length === 0 && !loaded} refreshControl={refreshControl}>
      {earnItems.map((item) => (
        <EarnCard key={item.id} data={item} />
      ))}
    </EarnList>
  )
}
