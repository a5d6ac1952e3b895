import { useEffect, useEffectEvent, useRef } from 'react'

import { useAppDispatch, useAppSelector } from '@/core/state'
import { useFeatureFlags } from '@/session/useFeatureFlags'

import { fetchPrices } from './assetsActions'
import { useWalletAssetsList } from './useAssetsList'

/** Prices one unit of each asset of the wallet in the display currency. */
export function useAssets() {
  const dispatch = useAppDispatch()
  const { featureAssetPriceInWallet } = useFeatureFlags()
  const currency = useAppSelector((state) => state.applicationStore.defaultCurrency)
  const { list } = useWalletAssetsList()
  const waiting = useRef(false)

  /** The answer, or nothing if there was nothing to ask or the request has failed. */
  const fetchWalletAssetsPricesForUnit = async (throwOnError = false) => {
    if (!featureAssetPriceInWallet) return undefined
    waiting.current = !currency
    if (!currency) return undefined
    const to_asset = currency.toUpperCase()
    const items = list.map(({ code }) => ({ from_asset: code.toUpperCase(), to_asset }))
    const request = dispatch(fetchPrices({ items })).unwrap()
    return throwOnError ? request : request.catch(() => undefined)
  }

  const catchUp = useEffectEvent(() => {
    if (waiting.current) void fetchWalletAssetsPricesForUnit()
  })
  useEffect(() => catchUp(), [currency])

  return { fetchWalletAssetsPricesForUnit }
}
