import { getState } from '@/core/state'

import { findAsset, type Asset } from './asset'

/**
 * The asset as the store has it now. For handlers that have just fetched something: what they captured when
 * they were made is older. What is drawn comes from `useAssetFromStore`.
 */
export function storedAsset(code: string | null | undefined): Asset | undefined {
  return findAsset(getState().assetsStore.assetsCached, code)
}
