import { useEffect, useEffectEvent, useRef, useState } from 'react'

import { isRefusal } from '@/core/api/isRefusal'
import { useIsMounted } from '@/core/hooks/useIsMounted'
import { untilAnswered } from '@/core/untilAnswered'
import { appState } from '@/device/appState'
import type { ActionOptions } from '@/ui/feedback/useActionRunner'
import { useError } from '@/ui/feedback/useError'

import { useBottomSheet } from './useBottomSheet'

/** How long after the app's return a failure may be that of a connection still to come. */
const PATIENCE_MS = 12_000

/**
 * What a confirmation offers. It is renewed when the app returns, for prices and dates have moved; if that can't be
 * done, the sheet closes. `kept` while what has been sent may have succeeded: only the same request can be repeated
 * safely.
 */
export function useSheetTerms<Terms>(
  first: Terms,
  onRenew: (call: ActionOptions<unknown>) => Promise<Terms | null>,
  kept: boolean,
) {
  const { errorAlert } = useError()
  const { hideBottomSheet } = useBottomSheet()
  const isMounted = useIsMounted()
  const [terms, setTerms] = useState(first)
  const [renewing, setRenewing] = useState(false)
  const returns = useRef(0)

  const renew = useEffectEvent(async () => {
    if (kept) return
    const turn = ++returns.current
    const begun = Date.now()
    const isLatest = () => isMounted() && turn === returns.current
    setRenewing(true)
    const error = (failure: unknown) => {
      // Whoever is away finds the sheet as it was, and their return asks anew.
      const isAway = appState.current() !== 'active'
      const mayPass = !isRefusal(failure) && (isAway || Date.now() - begun < PATIENCE_MS)
      if (!isLatest() || mayPass) return
      errorAlert(failure)
      hideBottomSheet()
    }
    const ask = async () => {
      const renewed = await onRenew({ withoutErrorAlert: true, callbacks: { error } })
      if (renewed && isLatest()) setTerms(renewed)
      return renewed
    }
    await untilAnswered(ask, isLatest)
    if (isLatest()) setRenewing(false)
  })
  useEffect(() => appState.onChange((state) => state === 'active' && void renew()), [])

  return { terms, renewing }
}
