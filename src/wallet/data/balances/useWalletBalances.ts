/*
 * Gives screens the wallet's sorted holdings from the store together with the means to reload
 * them. Requests only fill the store; the lists come back through memoized selectors, which all
 * users of the hook share, whereas isReady and loading belong to each mounted hook. Unless told to
 * skip it, the hook makes its first request on mount.
 */
import { createSelector } from '@reduxjs/toolkit'
import { useEffect, useEffectEvent, useState } from 'react'
import { shallowEqual } from 'react-redux'

import { useMaintenanceEnd } from '@/core/api/useMaintenanceEnd'
import { useAppDispatch, useAppSelector } from '@/core/state'
import { useError } from '@/ui/feedback/useError'

import { findAsset } from '../assets/asset'
import { sortAssets } from '../assets/sortAssets'
import { selectWalletAssets, useWalletAssetsList } from '../assets/useAssetsList'
import { fetchBalances } from '../finance/financeActions'

/** Sorted once for all screens, and only when an asset of the wallet has changed. */
const selectAllBalances = createSelector(
  [selectWalletAssets],
  (assets) => sortAssets(assets.filter(({ walletsEnabled, code }) => walletsEnabled && code !== 'usd')),
  { memoizeOptions: { resultEqualityCheck: shallowEqual } },
)
const selectLargerBalances = createSelector([selectAllBalances], (assets) =>
  assets.filter(({ balanceIsSmall }) => !balanceIsSmall),
)

interface FetchOptions {
  withoutError?: boolean
  /** Also loads the list of the wallet's assets if there is none yet. */
  fetchWalletAssets?: boolean
}

/** What the user holds, the most valuable first. */
export function useWalletBalances(skipInitialFetch = false, { includeSmallBalance = false } = {}) {
  const dispatch = useAppDispatch()
  const { errorAlert } = useError()
  const { list, fetchList } = useWalletAssetsList()
  const currencies = useAppSelector(includeSmallBalance ? selectAllBalances : selectLargerBalances)
  const assets = useAppSelector((state) => state.assetsStore.assetsCached)
  const totalValue = useAppSelector((state) => state.currenciesStore.totalValue)
  // A list already in the store lets the screen show at once while the first request still runs.
  // With skipInitialFetch both flags start false and change only once a fetch is made.
  const [isReady, setIsReady] = useState(!skipInitialFetch && list.length > 0)
  const [loading, setLoading] = useState(!skipInitialFetch)

  // Promise.all rejects on the first failure, so loading can end while the other request is still
  // under way. Without unwrap a failed thunk would resolve, and its error would never reach the
  // catch.
  const refresh = ({ withoutError, fetchWalletAssets }: FetchOptions): Promise<void> =>
    Promise.all([
      fetchWalletAssets && !list.length ? fetchList() : undefined,
      dispatch(fetchBalances()).unwrap(),
    ])
      .catch((error: unknown) => {
        if (!withoutError) errorAlert(error)
      })
      .then(() => {
        // Runs after a failure too, because the catch has already settled the chain: isReady means
        // that an attempt has ended, not that balances arrived.
        setIsReady(true)
        setLoading(false)
      })

  const start = useEffectEvent(() => {
    if (!skipInitialFetch) void refresh({ fetchWalletAssets: true })
  })
  useEffect(() => start(), [])
  useMaintenanceEnd(() => skipInitialFetch || refresh({ fetchWalletAssets: true }))

  /** Never rejects: a failure is shown, unless told otherwise. */
  const fetch = (options: FetchOptions = { fetchWalletAssets: true }): Promise<void> => {
    // Options replace the default as a whole: passing only withoutError also leaves out loading
    // the asset list.
    setLoading(true)
    return refresh(options)
  }

  const getCurrency = (code: string | null | undefined) => findAsset(assets, code)

  return { currencies, getCurrency, totalValue, isReady, loading, fetch }
}
