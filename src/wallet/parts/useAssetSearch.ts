import type { FlashListRef } from '@shopify/flash-list'
import { startTransition, useRef } from 'react'

import { useSearch } from '@/ui/inputs/useSearch'

import type { Asset } from '../data/assets/asset'
import { sortAssets } from '../data/assets/sortAssets'

/** In the order of their rank. */
const SEARCHED_FIELDS = ['ticker', 'code', 'name']

/** The assets that a list shows: the most valuable first, and of those the ones that match its search. */
export function useAssetSearch(list: readonly Asset[], keep?: (asset: Asset) => boolean) {
  const sorted = useSorted(list)
  const { onSearch, filterSearch } = useSearch(SEARCHED_FIELDS)
  const scroller = useRef<FlashListRef<Asset>>(null)

  function search(text: string) {
    // New rows take longer to draw than the next letter may wait.
    startTransition(() => onSearch(text))
    scroller.current?.scrollToOffset({ offset: 0, animated: false })
  }

  return { found: filterSearch(keep ? sorted.filter(keep) : sorted), search, scroller }
}

/** Kept while the list stays the same: a typed letter only filters. */
function useSorted(list: readonly Asset[]): Asset[] {
  'use memo'
  return sortAssets(list)
}
