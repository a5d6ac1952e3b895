import { useEffect, useState } from 'react'

import { useAppDispatch } from '@/core/state'

import { fetchQuotes } from './assetsActions'
import type { AssetQuotes } from './AssetsAPI'
import type { HistoryInterval } from './assetTerms'

const noPrice = { value: '0', percentChange: '0' }

/** The price of one asset over time, in the display currency. */
export function useAssetsQuotes(code: string, interval: HistoryInterval = '1M') {
  const dispatch = useAppDispatch()
  const [currentQuotesInterval, setCurrentQuotesInterval] = useState(interval)
  const [isLoadingQuotes, setIsLoadingQuotes] = useState(false)
  const [assetQuotes, setAssetQuotes] = useState<AssetQuotes['quotes']>([])
  const [assetPrice, setAssetPrice] = useState(noPrice)

  useEffect(() => {
    // The answer for an asset or interval that is no longer chosen is dropped.
    let wanted = true
    const load = async () => {
      setIsLoadingQuotes(true)
      try {
        const request = { asset: code.toUpperCase(), interval: currentQuotesInterval }
        const answer = await dispatch(fetchQuotes(request)).unwrap()
        if (!wanted) return
        setAssetQuotes(answer.quotes)
        setAssetPrice({ value: answer.current_price, percentChange: answer.current_percent_change })
      } catch (error) {
        console.error('Failed to fetch quotes:', error)
      }
      if (wanted) setIsLoadingQuotes(false)
    }
    void load()
    return () => {
      wanted = false
    }
  }, [dispatch, code, currentQuotesInterval])

  return { isLoadingQuotes, assetQuotes, assetPrice, currentQuotesInterval, setCurrentQuotesInterval }
}
