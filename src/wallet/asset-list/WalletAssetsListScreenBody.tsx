import { FlashList, type FlashListProps } from '@shopify/flash-list'
import { usePathname } from 'expo-router'
import { Fragment, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { useAppSelector } from '@/core/state'
import { PullToRefresh } from '@/device/PullToRefresh'
import { pullRefreshAnalytics } from '@/integrations/analytics/taps'
import { FailureNotice } from '@/ui/feedback/FailureNotice'
import { contentColumn } from '@/ui/layout/contentWidth'
import { FloatingTopBar } from '@/ui/layout/FloatingTopBar'
import { useScreenTopOffset } from '@/ui/layout/screenOffsets'
import { useScreenScroll } from '@/ui/scroll/useScreenScroll'
import { SearchEmpty } from '@/ui/sheets/SearchEmpty'
import { flex1 } from '@/ui/theme/tokens'
import { useTheme } from '@/ui/theme/useTheme'

import { PinnedHeader } from './PinnedHeader'
import { useRefreshedAssets, type RefreshOptions } from './useRefreshedAssets'
import type { Asset } from '../data/assets/asset'
import { AssetSeparator, AssetSkeletons, GroupedAssetItem } from '../parts/assetGroup'
import { AssetListHeader, type AssetListHeaderProps } from '../parts/AssetListHeader'
import { DRAWN_AHEAD, useAssetSearch } from '../parts/useAssetSearch'
import type { WalletAssetItemProps } from '../parts/WalletAssetItem'

interface WalletAssetsListScreenBodyProps
  extends
    RefreshOptions,
    AssetListHeaderProps,
    Pick<WalletAssetItemProps, 'withoutPriceSection' | 'withoutBalance' | 'equivalentFirst' | 'isChosen'> {
  onPressAsset: (asset: Asset) => void
  filter?: (asset: Asset) => boolean
  includeSmallBalance?: boolean
  transparentItem?: boolean
  backgroundColorItem?: WalletAssetItemProps['backgroundColor']
  /** Called when the list is pulled, to refresh what stands above the assets. */
  onPull?: () => unknown
  /** Keeps placeholders in the place of the assets. */
  awaited?: boolean
  loadingSkeletonItemsLength?: number
  /** For a list that is a whole screen under the router's header. */
  withHeaderOffset?: boolean
  /** For a list that is a whole screen without a header: the search floats over it. */
  withFloatingSearch?: boolean
  /** How far below the list's top the spinner of a pull stands. */
  progressViewOffset?: number
  /** With `scrollEnabled` off the rows are part of the page around them, and as high as they are. */
  flatListProps?: Partial<Omit<FlashListProps<Asset>, 'data' | 'renderItem'>>
}

/** The user's assets, the most valuable first: the one list to look at them, and to choose one. */
export function WalletAssetsListScreenBody({
  onPressAsset,
  filter,
  includeSmallBalance = true,
  withoutPriceSection,
  withoutBalance,
  equivalentFirst,
  transparentItem,
  backgroundColorItem,
  isChosen,
  awaited = false,
  loadingSkeletonItemsLength,
  onFetchData,
  fetchListMethod,
  onPull,
  withHeaderOffset = false,
  withFloatingSearch = false,
  progressViewOffset,
  flatListProps,
  ...header
}: WalletAssetsListScreenBodyProps) {
  const { colors } = useTheme()
  const pathname = usePathname()
  const topOffset = useScreenTopOffset()
  const { list, outcome, refresh, retry } = useRefreshedAssets({ onFetchData, fetchListMethod })
  const [refreshing, setRefreshing] = useState(false)
  const [pinnedHeight, setPinnedHeight] = useState(0)

  const wholeScreen = withHeaderOffset || withFloatingSearch
  const screenScroll = useScreenScroll({
    enabled: wholeScreen,
    headerOffset: withHeaderOffset,
    bottomOffset: wholeScreen,
    onScroll: flatListProps?.onScroll,
    contentContainerStyle: [
      contentColumn,
      wholeScreen && styles.onScreen,
      withFloatingSearch && { paddingTop: pinnedHeight + 12 },
      flatListProps?.contentContainerStyle,
    ],
  })

  const keep = (asset: Asset) => (includeSmallBalance || !asset.balanceIsSmall) && (filter?.(asset) ?? true)
  const { found, search, scroller } = useAssetSearch(list, keep)
  const assets = awaited ? [] : found

  // Filters go by balances and terms: while those of no asset are known, a list that they have emptied says nothing.
  const undecided = list.length > 0 && !list.some((asset) => (asset.balance && asset.gates) || keep(asset))
  const deciding = useAppSelector((state) => undecided && state.currenciesStore.isLoading)

  async function pull() {
    setRefreshing(true)
    onPull?.()
    await refresh()
    setRefreshing(false)
    pullRefreshAnalytics(pathname)
  }

  const row = ({ item, index }: { item: Asset; index: number }) => (
    <GroupedAssetItem
      first={index === 0}
      last={index === assets.length - 1}
      asset={item}
      onPress={onPressAsset}
      withoutPriceSection={withoutPriceSection}
      withoutBalance={withoutBalance}
      equivalentFirst={equivalentFirst}
      transparent={transparentItem}
      backgroundColor={backgroundColorItem}
      isChosen={isChosen}
    />
  )
  let empty = <SearchEmpty />
  if (awaited || !outcome || deciding) empty = <AssetSkeletons count={loadingSkeletonItemsLength} />
  else if (outcome === 'failed' || undecided) empty = <FailureNotice onRetry={retry} />

  const block = (
    <AssetListHeader
      {...header}
      inset={withHeaderOffset ? 16 : withFloatingSearch ? 8 : 0}
      onSearch={search}
    />
  )
  const hasHeader = Boolean(header.withSearch || header.description || header.titleList)
  const above = hasHeader && <View style={styles.header}>{block}</View>

  if (flatListProps?.scrollEnabled === false) {
    return (
      <View>
        {above}
        {assets.length === 0 && empty}
        {assets.map((item, index) => (
          <Fragment key={item.code}>
            {index > 0 && <AssetSeparator />}
            {row({ item, index })}
          </Fragment>
        ))}
      </View>
    )
  }

  const rows = (
    <FlashList
      ref={scroller}
      data={assets}
      drawDistance={DRAWN_AHEAD}
      keyExtractor={({ code }) => code}
      renderItem={row}
      ItemSeparatorComponent={AssetSeparator}
      ListEmptyComponent={empty}
      refreshControl={
        <PullToRefresh
          refreshing={refreshing}
          onRefresh={() => void pull()}
          offset={withHeaderOffset ? topOffset : (progressViewOffset ?? pinnedHeight)}
          color={colors.text}
        />
      }
      // An asset that changes its rank must not take the scroll position with it.
      maintainVisibleContentPosition={{ disabled: true }}
      bounces={false}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      {...flatListProps}
      {...screenScroll}
    />
  )

  if (hasHeader && withFloatingSearch) {
    return (
      <PinnedHeader over={rows} onHeight={setPinnedHeight}>
        {block}
      </PinnedHeader>
    )
  }
  if (hasHeader && withHeaderOffset) {
    return (
      <FloatingTopBar over={rows}>
        <View style={styles.bar}>{block}</View>
      </FloatingTopBar>
    )
  }
  return (
    <View style={flex1}>
      {above}
      {rows}
    </View>
  )
}

const styles = StyleSheet.create({
  onScreen: { paddingHorizontal: 8 },
  header: { paddingBottom: 16 },
  bar: { paddingTop: 8, paddingBottom: 16 },
})
