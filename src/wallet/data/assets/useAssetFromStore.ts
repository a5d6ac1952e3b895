import { useAppSelector } from '@/core/state'

import { findAsset } from './asset'

/** What the store knows of one asset; its code may be written in any case. */
export function useAssetFromStore(code: string | null | undefined) {
  const asset = useAppSelector((state) => findAsset(state.assetsStore.assetsCached, code))
  const description = useAppSelector((state) => asset && state.assetsStore.descriptions[asset.code])
  return { asset, description }
}
