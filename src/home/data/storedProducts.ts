/*
 * Carries the explore catalogue between the device's storage and the store. What is read has to
 * pass the shape described here before it is dispatched.
 */
import { filledText, flag, optional, record, text, tryRead, wholeList } from '@/core/api/readers'
import { dispatch } from '@/core/state'
import { EAsyncStorageKey, getAsyncStorage, setAsyncStorage } from '@/core/storage/asyncStorage'

import { setExploreProducts, type ExploreProductSection } from './exploreProductsSlice'

const product = record({
  title: filledText,
  iconName: text,
  colorName: text,
  featureFlag: optional(text),
  requiresVerification: optional(flag),
  pinned: optional(flag),
})
const catalogue = wholeList(record({ title: filledText, list: wholeList(product) }))

/** Brings back the catalogue that the user has saved. One of the wrong shape counts as none. */
export async function hydrateProducts(): Promise<void> {
  const sections = tryRead(catalogue, await getAsyncStorage(EAsyncStorageKey.exploreProducts))
  // With nothing usable stored, or an empty list, the store keeps the catalogue it has.
  if (sections?.length) dispatch(setExploreProducts(sections))
}

export async function saveProducts(sections: ExploreProductSection[]): Promise<void> {
  // The store comes first, so the screens need not wait for the write. Should that reject, the
  // store has changed already.
  dispatch(setExploreProducts(sections))
  await setAsyncStorage(EAsyncStorageKey.exploreProducts, sections)
}
