/*
 * Shows the fixed deposits as cards below a button for making another, or a choice of assets while
 * there are none. The deposits are fetched at first, after a change of currency and on a pull, and
 * are read back from `useSavingsData`. A pull also renews the wallet and the savings summary.
 */
import { useFirstLoad } from '@/core/hooks/useFirstLoad'
import { useRefetchOnCurrencyChange } from '@/core/hooks/useRefetchOnCurrencyChange'
import { UiRow } from '@/ui/layout/UiRow'
import { usePullToRefresh } from '@/ui/scroll/usePullToRefresh'
import { UiText } from '@/ui/text/UiText'

import { EarnList, type SegmentProps } from './EarnList'
import { useSavingsData } from '../data/savings/useSavingsData'
import { useAssetRecords } from '../data/useAssetRecords'
import { useWalletReload } from '../data/useWalletReload'
import { ButtonStartEarning } from '../parts/ButtonStartEarning'
import { EarnCard } from '../parts/cards/EarnCard'
import { SavingsAssetList } from '../parts/SavingsAssetList'

/** The user's fixed deposits; while there are none, the assets to make one in. */
export function EarnFixedList(segment: SegmentProps) {
  const {
    fixedEarnItems,
    fetchFixedAccountsList,
    fetchFlexTariffsList,
    fetchFixedTariffsList,
    fetchSummary,
  } = useSavingsData()
  const reloadWallet = useWalletReload()
  // This is true before the first answer as well, so the placeholders also look at `loaded`.
  // Deposits already in the store are shown without waiting.
  const empty = fixedEarnItems.length === 0
  const loaded = useFirstLoad(fetchFixedAccountsList)
  useRefetchOnCurrencyChange(fetchFixedAccountsList)
  useAssetRecords(fixedEarnItems.map(({ currency }) => currency))

  const { refreshControl } = usePullToRefresh(async () => {
    await fetchFixedAccountsList()
    // The tariffs are asked for when the choice of assets is on screen. The two requests don't
    // need each other and run together, while the steps around them wait their turn.
    if (empty) await Promise.all([fetchFlexTariffsList(), fetchFixedTariffsList()])
    await reloadWallet()
    await fetchSummary()
  })

  return (
    <EarnList {...segment} loading={empty && !loaded} refreshControl={refreshControl}>
      {empty ? (
        <UiRow column offset={16} offsetTop={8} offsetLeft={4} offsetRight={4}>
          <UiText tx="earn.choose-asset.title" role="heading" size={16} font="medium" center />
          <SavingsAssetList />
        </UiRow>
      ) : (
        <UiRow column offsetBottom={4} offsetLeft={8} offsetRight={8}>
          <ButtonStartEarning tx="earn.buttons.create-fixed" />
        </UiRow>
      )}
      {fixedEarnItems.map((item) => (
        <EarnCard key={item.id} data={item} accountType="fixed" />
      ))}
    </EarnList>
  )
}
