/*
 * Filters the stored catalogue down to what the user may see and holds the edit of the pinned
 * list. The edit starts as a copy of the visible pinned products in local state, is changed there
 * by adding and removing, and reaches the storage through `saveEditing` alone.
 */
import { useState } from 'react'

import { useAppSelector } from '@/core/state'
import { useIsEarnStakingEnabled } from '@/earn/data/staking/useIsEarnStakingEnabled'
import { useBorrowTabVisibility, useCardTabVisibility } from '@/session/tabVisibility'
import { useFeatureFlags } from '@/session/useFeatureFlags'

import { isProductVisible } from './productVisibility'
import {
  defaultExploreProducts,
  type ExploreProduct,
  type ExploreProductSection,
} from '../data/exploreProductsSlice'
import { saveProducts } from '../data/storedProducts'

export const MAX_PINNED_PRODUCTS = 8

/**
 * Order counts: removing the first product and adding it again turns "a,b" into "b,a", which is an
 * unsaved change.
 */
const titles = (products: ExploreProduct[]) => products.map(({ title }) => title).join()

/** The catalogue as the user may see it. An edit of the pinned list is the caller's own until it is saved. */
export function useExploreProducts() {
  const stored = useAppSelector((state) => state.exploreProductsStore.sections)
  const access = {
    flags: useFeatureFlags(),
    borrow: useBorrowTabVisibility().shouldShowTab,
    card: useCardTabVisibility().shouldShowTab,
    staking: useIsEarnStakingEnabled(),
  }
  // Null means that no edit is under way; an empty array is an edit with everything removed.
  const [edited, setEdited] = useState<ExploreProduct[] | null>(null)

  const visibleIn = (section: ExploreProductSection | undefined) =>
    section?.list.filter((product) => isProductVisible(product, access)) ?? []
  const sections = stored.map((section) => ({ ...section, list: visibleIn(section) }))
  const ownPinned = visibleIn(stored[0])
  const pinnedProducts = ownPinned.length > 0 ? ownPinned : visibleIn(defaultExploreProducts[0])
  // Empty outside an edit too, so the slot counts and `isProductPinned` mean something only while
  // `isEditing`.
  const editList = edited ?? []

  async function saveEditing() {
    // Starts from `stored`, not from the filtered `sections`, so that the other sections keep
    // products which are hidden at the moment.
    await saveProducts(
      stored.map((section, index) => (index === 0 ? { ...section, list: editList } : section)),
    )
    // Comes after the wait: a save that rejects leaves the edit open.
    setEdited(null)
  }

  return {
    sections,
    pinnedProducts,
    pinnedSectionList: edited ?? pinnedProducts,
    isEditing: edited !== null,
    hasFreeSlot: editList.length < MAX_PINNED_PRODUCTS,
    emptySlotsCount: Math.max(0, MAX_PINNED_PRODUCTS - editList.length),
    hasUnsavedChanges: edited !== null && titles(edited) !== titles(pinnedProducts),
    isProductPinned: (product: ExploreProduct) => holds(editList, product),
    startEditing: () => setEdited(pinnedProducts),
    cancelEditing: () => setEdited(null),
    addPinnedProduct: (product: ExploreProduct) => setEdited((list) => list && withProduct(list, product)),
    removePinnedProduct: (product: ExploreProduct) =>
      setEdited((list) => list && list.filter(({ title }) => title !== product.title)),
    saveEditing,
  }
}

function holds(list: ExploreProduct[], product: ExploreProduct): boolean {
  return list.some(({ title }) => title === product.title)
}

/**
 * A full list or a product already in it gives the same list back. Otherwise the product goes to
 * the end, without its `pinned` field.
 */
function withProduct(list: ExploreProduct[], { pinned: _, ...product }: ExploreProduct): ExploreProduct[] {
  return list.length >= MAX_PINNED_PRODUCTS || holds(list, product) ? list : [...list, product]
}
