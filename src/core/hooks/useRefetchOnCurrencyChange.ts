import { useEffect, useEffectEvent, useRef } from 'react'

import { useIsInFront } from './useIsInFront'
import { useAppSelector } from '../state'

/** Equivalents are in the display currency: once that is another one, the screen asks again as soon as it is in front. */
export function useRefetchOnCurrencyChange(callback: () => unknown): void {
  const currency = useAppSelector((state) => state.applicationStore.defaultCurrency.toLowerCase())
  const focused = useIsInFront()
  const noted = useRef(currency)
  const refetch = useEffectEvent(() => void callback())

  useEffect(() => {
    if (!focused || noted.current === currency) return
    noted.current = currency
    refetch()
  }, [focused, currency])
}
