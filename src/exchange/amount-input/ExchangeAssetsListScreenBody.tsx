import { FlashList } from '@shopify/flash-list'
import { usePathname } from 'expo-router'
import { useEffect, useEffectEvent, useState } from 'react'

import { PullToRefresh } from '@/device/PullToRefresh'
import { pullRefreshAnalytics } from '@/integrations/analytics/taps'
import { useScreenBottomOffset } from '@/ui/layout/screenOffsets'
import { SearchEmpty } from '@/ui/sheets/SearchEmpty'
import { useExchangeAssetsList } from '@/wallet/data/assets/useAssetsList'
import { AssetSkeletons } from '@/wallet/parts/assetGroup'
import { AssetListHeader, type AssetListHeaderProps } from '@/wallet/parts/AssetListHeader'
import { DRAWN_AHEAD, useAssetSearch } from '@/wallet/parts/useAssetSearch'

import { pickerRows, type PickerBodyProps } from './pickerRows'

interface ExchangeAssetsListScreenBodyProps extends PickerBodyProps, AssetListHeaderProps {
  onFetchData?: () => unknown
  loadingSkeletonItemsLength?: number
}

/** All assets that can be exchanged, sorted and searched on the phone. */
export function ExchangeAssetsListScreenBody({
  filter,
  onPressAsset,
  onFetchData,
  flatListProps,
  loadingSkeletonItemsLength,
  ...header
}: ExchangeAssetsListScreenBodyProps) {
  const pathname = usePathname()
  const paddingBottom = useScreenBottomOffset()
  const { list, fetchList } = useExchangeAssetsList()
  const [settled, setSettled] = useState(false)
  const [refreshing, setRefreshing] = useState(false)
  const { found: assets, search, scroller } = useAssetSearch(list, filter)

  /** After a failure the list shows what the store holds. */
  function load() {
    onFetchData?.()
    return fetchList()
      .catch(() => {})
      .then(() => setSettled(true))
  }
  const start = useEffectEvent(() => void load())
  useEffect(() => start(), [])

  async function pull() {
    setRefreshing(true)
    await load()
    setRefreshing(false)
    pullRefreshAnalytics(pathname)
  }

  return (
    <>
      <AssetListHeader {...header} inset={8} onSearch={search} />
      <FlashList
        ref={scroller}
        data={assets}
        drawDistance={DRAWN_AHEAD}
        {...pickerRows(assets.length, onPressAsset)}
        ListEmptyComponent={
          settled || list.length > 0 ? <SearchEmpty /> : <AssetSkeletons count={loadingSkeletonItemsLength} />
        }
        refreshControl={<PullToRefresh refreshing={refreshing} onRefresh={() => void pull()} />}
        contentContainerStyle={{ paddingBottom }}
        {...flatListProps}
      />
    </>
  )
}
