import type { FlashListRef } from '@shopify/flash-list'
import { useRef } from 'react'

import { afterFrame } from '@/core/afterFrame'
import { useSearch } from '@/ui/inputs/useSearch'

import type { Asset } from '../data/assets/asset'
import { sortAssets } from '../data/assets/sortAssets'

/** In the order of their rank. */
const SEARCHED_FIELDS = ['ticker', 'code', 'name']
/** Too short to be noticed; letters that follow at once are searched for together. */
const TYPING_PAUSE = 50

/**
 * How far beyond the screen a searched list draws, in points: each letter changes all of its rows. It is what phones
 * do by themselves; browsers would draw twice as far.
 */
export const DRAWN_AHEAD = 250

/** The assets that a list shows: the most valuable first, and of those the ones that match its search. */
export function useAssetSearch(list: readonly Asset[], keep?: (asset: Asset) => boolean) {
  const sorted = useSorted(list)
  const { onSearch, filterSearch } = useSearch(SEARCHED_FIELDS)
  const scroller = useRef<FlashListRef<Asset>>(null)
  const callOff = useRef(() => {})

  function search(text: string) {
    // New rows take longer to draw than the next letter may wait. Not in a transition: the list would forget rows
    // that are still on screen, and throw as they report their size.
    callOff.current()
    callOff.current = afterFrame(() => onSearch(text), TYPING_PAUSE)
    scroller.current?.scrollToOffset({ offset: 0, animated: false })
  }

  return { found: filterSearch(keep ? sorted.filter(keep) : sorted), search, scroller }
}

/** Kept while the list stays the same: a typed letter only filters. */
function useSorted(list: readonly Asset[]): Asset[] {
  'use memo'
  return sortAssets(list)
}
