import { useEffect, useEffectEvent, useState } from 'react'

import { usePollWhileFocused } from '@/core/hooks/usePollWhileFocused'
import { getState, useAppDispatch } from '@/core/state'
import { useFeatureFlags } from '@/session/useFeatureFlags'

import { fetchPricesBatch } from '../data/assets/assetsActions'
import { useWalletAssetsList } from '../data/assets/useAssetsList'
import { fetchBalances } from '../data/finance/financeActions'

export interface RefreshOptions {
  /** Called at the start of every refresh, which does not wait for it. */
  onFetchData?: () => unknown
  /** In place of the request for the wallet's list. What is shown is still that list. */
  fetchListMethod?: () => Promise<readonly { asset: string }[]>
}

/** The assets of the wallet. List, prices and balances stay fresh while the screen is in front. */
export function useRefreshedAssets({ onFetchData, fetchListMethod }: RefreshOptions) {
  const dispatch = useAppDispatch()
  const { featureAssetPriceInWallet } = useFeatureFlags()
  const { list, fetchList } = useWalletAssetsList()
  const [outcome, setOutcome] = useState<'answered' | 'failed'>()

  async function refreshListAndPrices() {
    const answer = await (fetchListMethod ?? fetchList)().catch(() => undefined)
    setOutcome(answer ? 'answered' : 'failed')
    if (answer) await refreshPrices(answer.map(({ asset }) => asset))
  }

  async function refreshPrices(codes: string[]) {
    // Read only now: the switch may have come since the refresh began.
    if (!getState().featureFlags.flags.featureAssetPriceInWallet) return
    await dispatch(fetchPricesBatch({ assets: codes.map((code) => ({ asset: code.toUpperCase() })) }))
  }

  // On a first run the list may be there before the switch.
  const catchUp = useEffectEvent(() => {
    if (outcome === 'answered') void refreshPrices(list.map(({ code }) => code))
  })
  useEffect(() => catchUp(), [featureAssetPriceInWallet])

  /** Failures are for the next refresh to mend: until then the list shows what it has. */
  async function refresh() {
    onFetchData?.()
    const { defaultCurrency } = getState().applicationStore
    await Promise.all([refreshListAndPrices(), dispatch(fetchBalances())])
    // The balances have named another display currency, with which the prices are gone.
    if (getState().applicationStore.defaultCurrency !== defaultCurrency) await refreshListAndPrices()
  }
  usePollWhileFocused(refresh)

  /** After a failure: the list is awaited again meanwhile. */
  function retry() {
    setOutcome(undefined)
    return refresh()
  }

  // A list that could not be loaded is not an empty one.
  return { list, outcome: list.length > 0 ? 'answered' : outcome, refresh, retry }
}
