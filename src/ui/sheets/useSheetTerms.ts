import { useEffect, useEffectEvent, useState } from 'react'

import { useIsMounted } from '@/core/hooks/useIsMounted'
import { appState } from '@/device/appState'

import { useBottomSheet } from './useBottomSheet'

/**
 * What a confirmation offers. It is renewed when the app returns, for prices and dates have moved; if it can't be, the
 * sheet closes. `kept` while what has been sent may have succeeded: only the same request can be repeated safely.
 */
export function useSheetTerms<Terms>(first: Terms, onRenew: () => Promise<Terms | null>, kept: boolean) {
  const { hideBottomSheet } = useBottomSheet()
  const isMounted = useIsMounted()
  const [terms, setTerms] = useState(first)
  const [renewing, setRenewing] = useState(false)

  const renew = useEffectEvent(async () => {
    if (kept || renewing) return
    setRenewing(true)
    const renewed = await onRenew()
    if (!isMounted()) return
    setRenewing(false)
    if (renewed) setTerms(renewed)
    else hideBottomSheet()
  })
  useEffect(() => appState.onChange((state) => state === 'active' && void renew()), [])

  return { terms, renewing }
}
