import { useState } from 'react'

import { useAppDispatch } from '@/core/state'

import { fetchAssetsBatch } from './assetsActions'
import type { AssetScope } from './assetTerms'
import { storedAsset } from './storedAsset'

const scopes: AssetScope[] = ['wallet', 'portfolio', 'landing', 'exchange', 'site']

/** An asset that came with a balance alone has neither name nor logo yet. */
export function isCompleteAsset(code: string): boolean {
  const asset = storedAsset(code)
  return Boolean(asset?.params && asset.name && asset.logo)
}

interface Options {
  /** Called with the codes that the server knew, in lower case. */
  onFetchSuccess?: (codes: string[]) => void
}

/** Fills in what the store lacks of some assets, when asked to. */
export function useCheckCachedAssets(codes: readonly string[], { onFetchSuccess }: Options = {}) {
  const dispatch = useAppDispatch()
  const [isLoading, setIsLoading] = useState(false)
  const [missingAssets, setMissingAssets] = useState<string[]>([])

  /** True when nothing was missing; a failure leaves the assets as they are. */
  const checkAndFetchAssets = async (): Promise<boolean | undefined> => {
    if (!codes.length) return undefined
    const lowerCase = new Set(codes.map((code) => code.toLowerCase()))
    const missing = [...lowerCase].filter((code) => !isCompleteAsset(code))
    if (!missing.length) return true

    setMissingAssets(missing)
    setIsLoading(true)
    const result = await dispatch(fetchAssetsBatch({ scopes, assets: missing.map((asset) => ({ asset })) }))
    if (fetchAssetsBatch.fulfilled.match(result)) {
      onFetchSuccess?.(result.payload.list.map(({ asset }) => asset.toLowerCase()))
    }
    setIsLoading(false)
    return false
  }

  return { isLoading, missingAssets, checkAndFetchAssets }
}
