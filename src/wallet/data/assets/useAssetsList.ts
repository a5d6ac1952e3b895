import { createSelector } from '@reduxjs/toolkit'
import { shallowEqual } from 'react-redux'

import { useAppDispatch, useAppSelector } from '@/core/state'
import { sentry } from '@/integrations/monitoring/sentry'
import type { RootState } from '@/store'

import { findAsset } from './asset'
import { fetchAssetsList } from './assetsActions'
import type { AssetScope } from './assetTerms'

/** One list for all who show the scope. It stays the same as long as none of its own assets changes. */
const makeSelector = (scope: AssetScope) =>
  createSelector(
    [
      (state: RootState) => state.assetsStore.assetsList[scope],
      (state: RootState) => state.assetsStore.assetsCached,
    ],
    (codes, assets) => codes.flatMap((code) => findAsset(assets, code) ?? []),
    { memoizeOptions: { resultEqualityCheck: shallowEqual } },
  )

const selectors = {
  wallet: makeSelector('wallet'),
  portfolio: makeSelector('portfolio'),
  exchange: makeSelector('exchange'),
  lending: makeSelector('lending'),
  site: makeSelector('site'),
  landing: makeSelector('landing'),
}

export const selectWalletAssets = selectors.wallet

/** The assets of a scope in the server's order. Nothing is requested until `fetchList` is called. */
export function useAssetsList(scope: AssetScope) {
  const dispatch = useAppDispatch()
  const list = useAppSelector(selectors[scope])
  const isLoading = useAppSelector((state) => state.assetsStore.loadingState[scope])

  /** Replaces the list, or appends to it with an `offset`. */
  const fetchList = (page: { limit: number; offset?: number }) =>
    dispatch(fetchAssetsList({ scopes: [scope], ...page })).unwrap()

  return { isLoading, list, fetchList }
}

const LIST_LIMIT = 500

function useWholeList(scope: AssetScope, name: string) {
  const { isLoading, list, fetchList } = useAssetsList(scope)

  const fetchWholeList = async () => {
    const answer = await fetchList({ limit: LIST_LIMIT })
    if (answer.count > LIST_LIMIT) {
      sentry.captureMessage(
        `${name} assets list limit is reached. Add pagination or change limit.`,
        'warning',
      )
    }
    return answer.list
  }

  return { isLoading, list, fetchList: fetchWholeList }
}

export const useWalletAssetsList = () => useWholeList('wallet', 'Wallet')
export const useLendingAssetsList = () => useWholeList('lending', 'Lending')
export const useExchangeAssetsList = () => useWholeList('exchange', 'Exchange')
