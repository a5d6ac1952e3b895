import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'

import { WalletCardSection } from '@/card/section/WalletCardSection'
import { setHiddenBalances } from '@/core/applicationSlice'
import { useFirstWait } from '@/core/hooks/useFirstWait'
import { usePollWhileFocused } from '@/core/hooks/usePollWhileFocused'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { getHiddenBalancesAsyncStorage } from '@/core/storage/asyncStorage'
import { PromoBannersCarousel } from '@/home/promo-banners/PromoBannersCarousel'
import { getScrollAnalyticsData } from '@/integrations/analytics/log'
import { walletMainAssetTap, walletMainScroll } from '@/integrations/analytics/taps'
import { initialize } from '@/session/authActions'
import { navigateToAsset } from '@/shell/navigation'
import { useTabBarBottomInset } from '@/shell/tabs/tabBarMeasures'
import { withTabScreenSafeArea } from '@/shell/tabs/withTabScreenSafeArea'
import { Loading } from '@/ui/controls/Loading'
import { useActionRunner } from '@/ui/feedback/useActionRunner'
import { CardBackground } from '@/ui/layout/CardBackground'
import { contentColumn } from '@/ui/layout/contentWidth'
import { useHeaderOffset } from '@/ui/layout/screenOffsets'
import { UiScreenContainer } from '@/ui/layout/UiScreenContainer'
import { useScreenScroll, type ScrollHandler } from '@/ui/scroll/useScreenScroll'

import { BalanceBlock } from './BalanceBlock'
import { useAwaitedAbove } from './useAwaitedAbove'
import { useFloatingToolbar } from './useFloatingToolbar'
import { WalletActions } from './WalletActions'
import { WalletToolbar, type WalletToolbarProps } from './WalletToolbar'
import { walletView } from './walletView'
import { WalletZeroState } from './WalletZeroState'
import { WalletAssetsListScreenBody } from '../asset-list/WalletAssetsListScreenBody'
import type { Asset } from '../data/assets/asset'
import { useWalletPreferences } from '../data/balances/useWalletPreferences'
import { fetchBalances, fetchRecentPayments } from '../data/finance/financeActions'
import { PendingTransfersSection } from '../parts/PendingTransfersSection'

function Page() {
  const dispatch = useAppDispatch()
  const { preferences, toggleSmallBalances, skipOnboarding } = useWalletPreferences()
  const total = useAppSelector((state) => state.currenciesStore.totalValue)
  // Later refreshes never take the content away.
  const awaited = useFirstWait(useAppSelector((state) => state.currenciesStore.isLoading))
  const view = walletView({ total, awaited, skipped: preferences?.onboardingSkipped })
  useStoredHiddenBalances()

  // The list of the content refreshes the balances itself.
  usePollWhileFocused(() => {
    if (view !== 'content') void dispatch(fetchBalances())
  })

  return (
    <UiScreenContainer testID="wallet-screen">
      {view === 'loading' && (
        <CardBackground scrollViewUsed={false} withoutPadding withoutTopBorderRadius>
          <Loading />
        </CardBackground>
      )}
      {view === 'zeroState' && <WalletZeroState onSkip={skipOnboarding} />}
      {view === 'content' && (
        <WalletContent
          awaited={!preferences}
          hidesSmallBalances={preferences?.hidesSmallBalances ?? false}
          onToggleSmallBalances={toggleSmallBalances}
        />
      )}
    </UiScreenContainer>
  )
}

function useStoredHiddenBalances() {
  const dispatch = useAppDispatch()
  const currency = useAppSelector((state) => state.applicationStore.defaultCurrency)
  useEffect(() => {
    void getHiddenBalancesAsyncStorage().then((hidden) => dispatch(setHiddenBalances(hidden ?? false)))
  }, [dispatch, currency])
}

/** `awaited`: it is not known yet which assets the user wants to see. */
function WalletContent({ awaited, ...toolbar }: WalletToolbarProps & { awaited: boolean }) {
  const dispatch = useAppDispatch()
  const awaitedAbove = useAwaitedAbove()
  const refreshAccount = useAccountRefresh()
  const headerOffset = useHeaderOffset()
  const paddingBottom = useTabBarBottomInset() + 4
  const { onScroll, onLayoutAbove, onLayoutToolbar } = useFloatingToolbar(toolbar)
  const screenScroll = useScreenScroll({
    headerOffset: true,
    bottomOffset: false,
    contentContainerStyle: [styles.list, { paddingBottom }],
    onScroll,
  })

  return (
    <WalletAssetsListScreenBody
      onFetchData={refreshAccount}
      onPull={() => dispatch(fetchRecentPayments())}
      onPressAsset={openAsset}
      includeSmallBalance={!toolbar.hidesSmallBalances}
      awaited={awaited || awaitedAbove}
      progressViewOffset={headerOffset}
      flatListProps={{
        ...screenScroll,
        onScrollEndDrag: reportScroll,
        ListHeaderComponent: (
          <>
            <View onLayout={onLayoutAbove}>
              <BalanceBlock />
              <WalletActions />
              <PromoBannersCarousel style={styles.banners} />
            </View>
            <View onLayout={onLayoutToolbar} style={styles.toolbar}>
              <WalletToolbar {...toolbar} />
            </View>
            <WalletCardSection offsetBottom={16} />
            <PendingTransfersSection holdsBack={awaitedAbove} offsetBottom={12} />
          </>
        ),
      }}
    />
  )
}

/** Verification may be decided at any time, so whoever waits for it is looked up again with every refresh. */
function useAccountRefresh() {
  const run = useActionRunner()
  const verified = useAppSelector((state) => state.authStore.verificationStatus === 'verified')

  return () => verified || run(initialize())
}

function openAsset({ code }: Asset) {
  navigateToAsset(code)
  walletMainAssetTap(code)
}

const reportScroll: ScrollHandler = (event) => {
  const scrolled = getScrollAnalyticsData(event)
  if (scrolled) walletMainScroll(scrolled.depthPercent, scrolled.direction)
}

export const WalletScreen = withTabScreenSafeArea(Page)

const styles = StyleSheet.create({
  list: { ...contentColumn, paddingHorizontal: 8 },
  banners: { marginHorizontal: -8 },
  toolbar: { marginBottom: 16 },
})
