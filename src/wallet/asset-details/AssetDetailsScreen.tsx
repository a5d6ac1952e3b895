import { useLocalSearchParams } from 'expo-router'
import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet } from 'react-native'

import { useMaintenanceEnd } from '@/core/api/useMaintenanceEnd'
import { usePollWhileFocused } from '@/core/hooks/usePollWhileFocused'
import { useRefetchOnCurrencyChange } from '@/core/hooks/useRefetchOnCurrencyChange'
import { useWhenInFront } from '@/core/hooks/useWhenInFront'
import { routeText } from '@/core/links/routeText'
import { useAppDispatch } from '@/core/state'
import { useFeatureFlags } from '@/session/useFeatureFlags'
import { navigateToWallet } from '@/shell/navigation'
import { ScreenHeader } from '@/shell/stack/ScreenHeader'
import { PendingPage } from '@/ui/feedback/PendingPage'
import { contentColumn } from '@/ui/layout/contentWidth'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'
import { UiScrollViewContainer } from '@/ui/layout/UiScrollViewContainer'

import { AssetActions } from './AssetActions'
import { AssetBalance } from './AssetBalance'
import { AssetLatestTransactions } from './AssetLatestTransactions'
import { AssetMarketData } from './AssetMarketData'
import { AssetPrice } from './AssetPrice'
import { AssetPromoSection } from './AssetPromoSection'
import { useAssetsQuotes } from '../data/assets/useAssetsQuotes'
import { isCompleteAsset, useCheckCachedAssets } from '../data/assets/useCheckCachedAssets'
import { useCurrency } from '../data/assets/useCurrency'
import { fetchBalances } from '../data/finance/financeActions'

export function AssetDetailsScreen() {
  const { asset, balanceSection = 'visible' } = useLocalSearchParams()
  const code = routeText(asset) ?? ''
  const [visit, setVisit] = useState(0)
  const beginAnew = () => setVisit(visit + 1)
  useMaintenanceEnd(beginAnew)

  return (
    <UiScreenContainer testID="asset-detail-screen">
      <AssetPage
        key={`${visit}-${code}`}
        code={code}
        withBalance={balanceSection === 'visible'}
        onRetry={beginAnew}
      />
    </UiScreenContainer>
  )
}

interface AssetPageProps {
  code: string
  withBalance: boolean
  onRetry: () => void
}

function AssetPage({ code, withBalance, onRetry }: AssetPageProps) {
  const dispatch = useAppDispatch()
  const { featureAssetMarketData } = useFeatureFlags()
  const awaited = useAssetAwaited(code)
  const { currency: asset, isAwaited, deposit, exchange, withdrawal } = useCurrency(code)
  const quotes = useAssetsQuotes(code)
  // The balance's value and the price beside it are of one moment.
  usePollWhileFocused(
    () => {
      quotes.refresh()
      void dispatch(fetchBalances())
    },
    { fetchOnFocus: false },
  )

  if (!asset || awaited) {
    return (
      <>
        <ScreenHeader />
        <PendingPage state={awaited || isAwaited ? 'loading' : 'failed'} retry={onRetry} />
      </>
    )
  }

  return (
    <>
      <ScreenHeader title="asset-screen.title" titleOptions={{ asset: asset.ticker }} />
      <UiScrollViewContainer withHeaderOffset contentContainerStyle={styles.page}>
        {withBalance && (
          <>
            <AssetBalance asset={asset} routeCode={code} />
            <AssetActions asset={asset} routeCode={code} launchers={{ deposit, exchange, withdrawal }} />
          </>
        )}
        <AssetPrice asset={asset} quotes={quotes} />
        <AssetPromoSection assetCode={code} lightBackground offsetTop={32} />
        <AssetLatestTransactions assetCode={code} />
        {featureAssetMarketData && <AssetMarketData assetCode={code} scopes={asset.scopes} />}
      </UiScrollViewContainer>
    </>
  )
}

/** Loads the balances and what the store lacks of the asset. One that the server does not know has no page. */
function useAssetAwaited(code: string): boolean {
  const dispatch = useAppDispatch()
  const [awaited, setAwaited] = useState(() => !isCompleteAsset(code))
  const whenInFront = useWhenInFront()
  const { checkAndFetchAssets } = useCheckCachedAssets([code], {
    onFetchSuccess: (known) => {
      if (!known.includes(code.toLowerCase())) whenInFront(navigateToWallet)
    },
  })

  useRefetchOnCurrencyChange(() => dispatch(fetchBalances()))
  const load = useEffectEvent(() => {
    void dispatch(fetchBalances())
    void checkAndFetchAssets().then(() => setAwaited(false))
  })
  useEffect(() => load(), [])

  return awaited
}

const styles = StyleSheet.create({
  page: { ...contentColumn, paddingHorizontal: 8 },
})
