import { useState } from 'react'

import { useFirstLoad } from '@/core/hooks/useFirstLoad'
import { usePollWhileFocused } from '@/core/hooks/usePollWhileFocused'
import { useAppDispatch } from '@/core/state'
import { getAssetTicker } from '@/core/text/assetTicker'
import { navigateToEarnStakingHowItWorks } from '@/shell/navigation'
import { ScreenHeader } from '@/shell/stack/ScreenHeader'
import { InfoNavigationButton } from '@/ui/display/InfoNavigationButton'
import { fetchBalances } from '@/wallet/data/finance/financeActions'

import { LatestStakingTransactions } from './LatestStakingTransactions'
import { StakingMetrics } from './StakingMetrics'
import { StakingSummary } from './StakingSummary'
import { useStakingData } from '../data/staking/useStakingData'
import { useAssetRecords } from '../data/useAssetRecords'
import { DetailsPage } from '../parts/details/DetailsPage'
import { useSubject } from '../stack/useSubject'

export function EarnStakingDetailsScreen() {
  const asset = useSubject('asset')
  return asset && <Details key={asset} asset={asset} />
}

function Details({ asset }: { asset: string }) {
  const dispatch = useAppDispatch()
  const staking = useStakingData()
  const position = staking.getPosition(asset)
  const [refreshKey, setRefreshKey] = useState(0)
  useAssetRecords([asset])

  const refreshLatest = () => setRefreshKey((key) => key + 1)
  const load = async () => {
    await Promise.all([
      staking.assets.length === 0 && staking.fetchAssets(),
      staking.fetchPositions(),
      // For the line on the staking card.
      staking.fetchUnstakingOperationsList({ asset }),
    ])
    refreshLatest()
  }
  const loaded = useFirstLoad(load)
  usePollWhileFocused(
    async () => {
      if (position && (await staking.fetchPositions({ withoutErrorAlert: true }))) refreshLatest()
    },
    { fetchOnFocus: false },
  )

  const onSuccess = () => {
    void load()
    // The next stake is bounded by what is in the wallet now.
    void dispatch(fetchBalances())
  }
  const flow = { asset, assetInfo: staking.getAssetInfo(asset), position, onSuccess }

  return (
    <>
      <ScreenHeader
        title="earn.staking.details.header-title"
        titleOptions={{ asset: getAssetTicker(asset) }}
        rightContainer={
          <InfoNavigationButton iconSize={20} onPress={() => navigateToEarnStakingHowItWorks()} />
        }
      />
      <DetailsPage
        loading={!position && (!loaded || staking.isLoadingPositions)}
        failed={!position && !flow.assetInfo}
        onRefresh={load}
        testID="earn-staking-details-screen"
        latest={position && <LatestStakingTransactions asset={asset} refreshKey={refreshKey} />}
      >
        <StakingSummary {...flow} />
        {position && <StakingMetrics {...flow} position={position} />}
      </DetailsPage>
    </>
  )
}
