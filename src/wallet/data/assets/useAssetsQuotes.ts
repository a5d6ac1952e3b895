import { useEffect, useEffectEvent, useState } from 'react'

import { useMaintenanceEnd } from '@/core/api/useMaintenanceEnd'
import { useAppSelector } from '@/core/state'
import type { ChartInterval } from '@/ui/chart/ChartIntervalSelector'
import { useActionRunner } from '@/ui/feedback/useActionRunner'

import { fetchQuotes } from './assetsActions'
import type { AssetQuotes } from './AssetsAPI'

/** The price of one asset over time, in the display currency. */
export function useAssetsQuotes(code: string, interval: ChartInterval = '1M') {
  const run = useActionRunner()
  const currency = useAppSelector((state) => state.applicationStore.defaultCurrency)
  const [currentQuotesInterval, setCurrentQuotesInterval] = useState(interval)
  const question = [code, currentQuotesInterval, currency].join()
  const [settled, setSettled] = useState<string>()
  const [assetQuotes, setAssetQuotes] = useState<AssetQuotes['quotes']>([])
  const [assetPrice, setAssetPrice] = useState<{ value: string; percentChange: string }>()
  const [reloads, setReloads] = useState(0)
  const refresh = () => setReloads((count) => count + 1)
  useMaintenanceEnd(refresh)

  const ask = useEffectEvent(() =>
    run(fetchQuotes({ asset: code.toUpperCase(), interval: currentQuotesInterval }), (error) =>
      console.error('Failed to fetch quotes:', error),
    ),
  )
  useEffect(() => {
    // The answer for an asset, interval or display currency that is no longer chosen is dropped.
    let wanted = true
    const load = async () => {
      const answer = await ask()
      if (!wanted) return
      if (answer) {
        setAssetQuotes(answer.quotes)
        setAssetPrice({ value: answer.current_price, percentChange: answer.current_percent_change })
      }
      setSettled(question)
    }
    void load()
    return () => {
      wanted = false
    }
  }, [question, reloads])

  return {
    isLoadingQuotes: settled !== question,
    assetQuotes,
    assetPrice,
    currentQuotesInterval,
    setCurrentQuotesInterval,
    /** Asks again; what is known stays until the answer has come. */
    refresh,
  }
}
