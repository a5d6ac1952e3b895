/*
 * Supplies three exchange pairs with their rates, changes and logos. Balances are fetched first,
 * then the asset list, and only then does the round counter leave 0. From there each new round, or
 * a change in the pairs themselves, starts a run that prices all of them, and a run that is
 * overtaken writes nothing more. Results are kept by pair key and joined to the current pairs on
 * each render.
 */
import { useEffect, useEffectEvent, useState } from 'react'

import { useMaintenanceEnd } from '@/core/api/useMaintenanceEnd'
import { useComingToFront } from '@/core/hooks/useComingToFront'
import { useAppDispatch } from '@/core/state'
import { fetchExchangeRate } from '@/exchange/data/exchangeActions'
import type { AppDispatch } from '@/store'
import { fetchAssetsBatch } from '@/wallet/data/assets/assetsActions'
import { useExchangeAssetsList } from '@/wallet/data/assets/useAssetsList'
import { fetchBalances } from '@/wallet/data/finance/financeActions'

import {
  buildPairDefinitions,
  EQUIVALENT_BY_QUOTE,
  pairKey,
  type PairDefinition,
} from './buildPairDefinitions'

export interface QuickExchangePair extends PairDefinition {
  fromLogo?: string
  toLogo?: string
  /** What one unit of `from` costs in `to`. */
  rate: string | null
  /** Of `from`, over the last day. */
  percentChange: number | null
}

type ByPair<Value> = Partial<Record<string, Value>>

async function askRate(dispatch: AppDispatch, { from, to }: PairDefinition): Promise<string | null> {
  const result = await dispatch(
    fetchExchangeRate({ from_asset: from.toUpperCase(), to_asset: to.toUpperCase() }),
  )
  // Dispatching the thunk resolves even when the request fails, so the outcome is read from the
  // action instead of being caught.
  return fetchExchangeRate.fulfilled.match(result) ? result.payload.average_price.amount : null
}

async function askChange(dispatch: AppDispatch, { from, to }: PairDefinition): Promise<number | null> {
  const result = await dispatch(
    fetchAssetsBatch({
      scopes: ['exchange'],
      assets: [{ asset: from }],
      equivalent: EQUIVALENT_BY_QUOTE[to],
    }),
  )
  if (!fetchAssetsBatch.fulfilled.match(result)) return null
  // An empty list or an asset without changes gives null, while a change of 0 passes through.
  return result.payload.list[0]?.changes?.percent_change_1d ?? null
}

/**
 * Three pairs with their prices, which are asked for each time home comes to the front. Every failure is silent: it
 * leaves a gap in its own row.
 */
export function useQuickExchangePairs(): { pairs: QuickExchangePair[]; isLoading: boolean } {
  const dispatch = useAppDispatch()
  const { list, fetchList } = useExchangeAssetsList()
  /** How often the prices have been asked for: not before the holdings are known, which decide the pairs. */
  const [round, setRound] = useState(0)
  const [rates, setRates] = useState<ByPair<string>>({})
  const [changes, setChanges] = useState<ByPair<number>>({})
  const [isLoading, setIsLoading] = useState(true)
  const definitions = buildPairDefinitions(list)
  // A string such as btc/eur,eur/usdc,eur/usdt, equal between renders as long as the pairs are.
  // The definitions are a new array each time, and as a dependency they would restart the requests
  // on every render.
  const keys = definitions.map(pairKey).join()

  // Also the last step of loadHoldings, placed after its catch: if the list cannot be fetched, the
  // pairs at hand are still priced and the loading can end.
  const nextRound = () => setRound((count) => count + 1)
  const loadHoldings = () =>
    dispatch(fetchBalances())
      .then(fetchList)
      .catch(() => {})
      .then(nextRound)
  const start = useEffectEvent(() => void loadHoldings())
  useEffect(() => start(), [])
  useMaintenanceEnd(loadHoldings)
  // At round 0 the holdings are still on their way, and their arrival starts the first round by
  // itself.
  useComingToFront(() => round > 0 && nextRound())

  const currentPairs = useEffectEvent(() => definitions)
  useEffect(() => {
    if (round === 0) return undefined
    let abandoned = false
    // The change is asked for even when the rate came to nothing. A null is not written, so a
    // failed refresh leaves the former value in place.
    async function loadPrice(pair: PairDefinition) {
      const rate = await askRate(dispatch, pair)
      if (abandoned) return
      if (rate !== null) setRates((known) => ({ ...known, [pairKey(pair)]: rate }))
      const change = await askChange(dispatch, pair)
      if (!abandoned && change !== null) setChanges((known) => ({ ...known, [pairKey(pair)]: change }))
    }
    // Nothing sets isLoading back to true, so later rounds refresh the values without skeletons.
    void Promise.all(currentPairs().map(loadPrice)).then(() => {
      if (!abandoned) setIsLoading(false)
    })
    return () => {
      abandoned = true
    }
  }, [dispatch, round, keys])

  const logoOf = (code: string) => list.find((asset) => asset.code === code)?.logo
  const pairs = definitions.map((pair) => ({
    ...pair,
    fromLogo: logoOf(pair.from),
    toLogo: logoOf(pair.to),
    rate: rates[pairKey(pair)] ?? null,
    percentChange: changes[pairKey(pair)] ?? null,
  }))
  return { pairs, isLoading }
}
