/*
 * Lists the assets open to staking, each with the user's position and any unstaking under way.
 * Assets and positions are loaded together, and each new set of positions sets off requests for
 * their unstaking operations. The cards read all of it through `staking`, and a finished flow on a
 * card runs the same refresh as a pull.
 */
import { useEffect, useEffectEvent } from 'react'

import { useFirstLoad } from '@/core/hooks/useFirstLoad'
import { useRefetchOnCurrencyChange } from '@/core/hooks/useRefetchOnCurrencyChange'
import { navigateToEarnStakingDetails } from '@/shell/navigation'
import { usePullToRefresh } from '@/ui/scroll/usePullToRefresh'

import { EarnList, type SegmentProps } from './EarnList'
import { isUnderWay } from '../data/staking/stakingRecords'
import { useStakingData } from '../data/staking/useStakingData'
import { useAssetRecords } from '../data/useAssetRecords'
import { useWalletReload } from '../data/useWalletReload'
import { EarnStakingZeroState } from '../onboarding/EarnStakingZeroState'
import { EarnStakingCard } from '../parts/cards/EarnStakingCard'

/** One card for each asset that can be staked, whether the user has or not. */
export function EarnStakingList(segment: SegmentProps) {
  const staking = useStakingData()
  const reloadWallet = useWalletReload()
  const empty = staking.assets.length === 0

  const load = () => Promise.all([staking.fetchAssets(), staking.fetchPositions()])
  const loaded = useFirstLoad(load)
  // The wallet is reloaded after both answers are in. `refresh` also goes to the cards as
  // `onSuccess`, since a finished move changes the stakes and the wallet alike.
  const { refresh, refreshControl } = usePullToRefresh(() => load().then(reloadWallet))
  // The terms of the assets are not asked for again here, just the positions.
  useRefetchOnCurrencyChange(staking.fetchPositions)
  useUnstakingOperations(staking)
  useAssetRecords(staking.assets.map(({ asset }) => asset))

  return (
    <EarnList
      {...segment}
      loading={empty && (!loaded || staking.isLoadingAssets)}
      refreshControl={refreshControl}
    >
      {empty && <EarnStakingZeroState />}
      {staking.assets.map((assetInfo) => {
        // The card is given the amount of the first operation that `isUnderWay` accepts, or
        // undefined when there is none.
        const { asset } = assetInfo
        return (
          <EarnStakingCard
            key={asset}
            asset={asset}
            assetInfo={assetInfo}
            position={staking.getPosition(asset)}
            pendingUnstake={staking.getUnstakingOperations(asset).find(isUnderWay)?.amount}
            onPress={() => navigateToEarnStakingDetails(asset)}
            onSuccess={refresh}
          />
        )
      })}
    </EarnList>
  )
}

/** Those of each position, asked for whenever the positions have come anew. */
function useUnstakingOperations({
  positions,
  fetchUnstakingOperationsList,
}: ReturnType<typeof useStakingData>) {
  // Sends one request per position without waiting for the answers, so a slow one does not hold up
  // the others.
  const ask = useEffectEvent(() =>
    positions.forEach(({ asset }) => void fetchUnstakingOperationsList({ asset, withoutErrorAlert: true })),
  )
  // The array is compared by reference, so a new one asks again even with equal contents. This
  // relies on `positions` staying the same object between renders; an array built on each render
  // would ask without end.
  useEffect(() => ask(), [positions])
}
