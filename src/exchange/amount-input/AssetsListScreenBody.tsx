import { useEffect, useEffectEvent, useState } from 'react'

import { useInfiniteScroll, type PageRequest } from '@/core/hooks/useInfiniteScroll'
import { useAppDispatch } from '@/core/state'
import { useError } from '@/ui/feedback/useError'
import { PagedList } from '@/ui/lists/PagedList'
import { SearchEmpty } from '@/ui/sheets/SearchEmpty'
import { fetchAssetsList } from '@/wallet/data/assets/assetsActions'
import type { AssetScope } from '@/wallet/data/assets/assetTerms'
import { storedAsset } from '@/wallet/data/assets/storedAsset'
import { useAssetsList } from '@/wallet/data/assets/useAssetsList'
import { useWalletBalances } from '@/wallet/data/balances/useWalletBalances'
import { AssetSkeletons } from '@/wallet/parts/assetGroup'
import { AssetListHeader } from '@/wallet/parts/AssetListHeader'

import { pickerRows, type PickerBodyProps } from './pickerRows'

const SEARCH_DELAY_MS = 500

/** The assets of a scope page by page; the server does the searching. */
export function AssetsListScreenBody({
  description,
  scope = 'portfolio',
  filter,
  onPressAsset,
  flatListProps,
}: PickerBodyProps & { scope?: AssetScope }) {
  const dispatch = useAppDispatch()
  const { errorAlert } = useError()
  const { getCurrency } = useWalletBalances()
  const { list } = useAssetsList(scope)
  const [search, setSearch] = useState('')

  async function fetchPage({ page, page_size: limit }: PageRequest) {
    const request = fetchAssetsList({ scopes: [scope], limit, offset: (page - 1) * limit, search })
    const { list: found, count } = await dispatch(request).unwrap()
    return { records: found.flatMap(({ asset }) => storedAsset(asset) ?? []), count }
  }
  const pages = useInfiniteScroll(fetchPage, errorAlert)

  const restart = useEffectEvent(() => void pages.restartData())
  useEffect(() => {
    const timer = setTimeout(() => restart(), SEARCH_DELAY_MS)
    return () => clearTimeout(timer)
  }, [search])

  const listed = search ? pages.items.flatMap(({ code }) => getCurrency(code) ?? []) : list
  const assets = filter ? listed.filter(filter) : listed

  return (
    <>
      <AssetListHeader withSearch description={description} inset={8} onSearch={setSearch} />
      <PagedList
        list={pages}
        rows={assets}
        {...pickerRows(assets.length, onPressAsset)}
        skeleton={<AssetSkeletons />}
        empty={<SearchEmpty />}
        headerOffset={false}
        inView={false}
        onEndReachedThreshold={0.2}
        {...flatListProps}
      />
    </>
  )
}
