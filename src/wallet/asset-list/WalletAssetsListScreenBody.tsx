import { FlashList, type FlashListProps } from '@shopify/flash-list'
import { usePathname } from 'expo-router'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { useAppDispatch } from '@/core/state'
import { usePollWhileFocused } from '@/core/usePollWhileFocused'
import { PullToRefresh } from '@/device/PullToRefresh'
import { pullRefreshAnalytics } from '@/integrations/analytics/taps'
import { useFeatureFlags } from '@/session/useFeatureFlags'
import { ListSeparatorComponent } from '@/ui/layout/ListSeparatorComponent'
import { SearchEmpty } from '@/ui/sheets/SearchEmpty'
import { borderRadiusBottomItem, borderRadiusItems, borderRadiusTopItem } from '@/ui/theme/tokens'
import { useTheme } from '@/ui/theme/useTheme'

import type { Asset } from '../data/assets/asset'
import { fetchPricesBatch } from '../data/assets/assetsActions'
import { sortAssets } from '../data/assets/sortAssets'
import { useWalletAssetsList } from '../data/assets/useAssetsList'
import { fetchBalances } from '../data/finance/financeActions'
import { SkeletonWalletItem } from '../parts/SkeletonWalletItem'
import { WalletAssetItem } from '../parts/WalletAssetItem'

interface WalletAssetsListScreenBodyProps {
  onPressAsset: (asset: Asset) => void
  includeSmallBalance?: boolean
  /** Keeps placeholders in the place of the assets. */
  awaited?: boolean
  /** Called at the start of every refresh, which does not wait for it. */
  onFetchData?: () => unknown
  /** How far below the list's top the spinner of a pull stands. */
  progressViewOffset?: number
  listProps?: Partial<Omit<FlashListProps<Asset>, 'data' | 'renderItem'>>
}

const SKELETONS = 7

/** The user's assets, the most valuable first. It keeps list, prices and balances fresh while it is in front. */
export function WalletAssetsListScreenBody({
  onPressAsset,
  includeSmallBalance = true,
  awaited = false,
  onFetchData,
  progressViewOffset,
  listProps,
}: WalletAssetsListScreenBodyProps) {
  const { colors } = useTheme()
  const pathname = usePathname()
  const { list, isKnown, refresh } = useRefreshedAssets(onFetchData)
  const [refreshing, setRefreshing] = useState(false)
  const assets = sortAssets(includeSmallBalance ? list : list.filter(({ balanceIsSmall }) => !balanceIsSmall))

  async function pull() {
    setRefreshing(true)
    await refresh()
    setRefreshing(false)
    pullRefreshAnalytics(pathname)
  }

  return (
    <FlashList
      data={awaited ? [] : assets}
      keyExtractor={({ code }) => code}
      renderItem={({ item, index }) => (
        <View
          style={[
            index === 0 && borderRadiusTopItem.styles,
            index === assets.length - 1 && borderRadiusBottomItem.styles,
          ]}
        >
          <WalletAssetItem asset={item} onPress={onPressAsset} />
        </View>
      )}
      ItemSeparatorComponent={Separator}
      ListEmptyComponent={isKnown && !awaited ? <SearchEmpty /> : <Skeletons />}
      refreshControl={
        <PullToRefresh
          refreshing={refreshing}
          onRefresh={() => void pull()}
          offset={progressViewOffset}
          color={colors.text}
        />
      }
      // An asset that changes its rank must not take the scroll position with it.
      maintainVisibleContentPosition={{ disabled: true }}
      bounces={false}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      {...listProps}
    />
  )
}

function useRefreshedAssets(onFetchData: (() => unknown) | undefined) {
  const dispatch = useAppDispatch()
  const { featureAssetPriceInWallet } = useFeatureFlags()
  const { list, fetchList } = useWalletAssetsList()
  const [answered, setAnswered] = useState(false)

  async function refreshListAndPrices() {
    const answer = await fetchList()
    setAnswered(true)
    if (!featureAssetPriceInWallet) return
    await dispatch(fetchPricesBatch({ assets: answer.map(({ asset }) => ({ asset: asset.toUpperCase() })) }))
  }

  /** Failures are for the next refresh to mend: until then the list shows what it has. */
  async function refresh() {
    onFetchData?.()
    await Promise.all([refreshListAndPrices(), dispatch(fetchBalances())]).catch(() => {})
  }
  usePollWhileFocused(refresh)

  // A list that could not be loaded is not an empty one.
  return { list, isKnown: answered || list.length > 0, refresh }
}

const Separator = () => <ListSeparatorComponent color="inputsBorder" inset={12} backgroundColor="itemColor" />

function Skeletons() {
  return (
    <View style={[borderRadiusItems.styles, styles.skeletons]}>
      {Array.from({ length: SKELETONS }, (_, index) => (
        <SkeletonWalletItem key={index} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({ skeletons: { overflow: 'hidden' } })
