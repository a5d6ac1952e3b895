import { useEffect, useEffectEvent } from 'react'

import { useAppSelector } from '@/core/state'
import { useCheckCachedAssets } from '@/wallet/data/assets/useCheckCachedAssets'

/** Sees to the icons and names of some assets. What has failed is tried again when codes or cache change. */
export function useAssetRecords(codes: readonly (string | undefined)[]): void {
  const known = codes.filter((code) => code !== undefined)
  const { checkAndFetchAssets } = useCheckCachedAssets(known)
  const cache = useAppSelector((state) => state.assetsStore.assetsCached)
  const check = useEffectEvent(() => void checkAndFetchAssets())
  const wanted = known.join()
  useEffect(() => check(), [wanted, cache])
}
