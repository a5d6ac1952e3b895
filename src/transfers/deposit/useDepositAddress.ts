/*
 * Requests the deposit address for a currency and an optional network gate, and stores it together
 * with the pair it belongs to. A new pair, or the end of maintenance, drops the running request
 * and starts another. The address is handed out only while its pair matches the one asked for.
 */
import { useEffect, useEffectEvent, useState } from 'react'

import { useMaintenanceEnd } from '@/core/api/useMaintenanceEnd'
import { getError } from '@/core/errors'
import { useWhenInFront } from '@/core/hooks/useWhenInFront'
import { useAppDispatch } from '@/core/state'
import { navigateToBack } from '@/shell/navigation'
import { useError } from '@/ui/feedback/useError'
import {
  getCryptoDepositAddress,
  getCryptoDepositAddressWithGate,
} from '@/wallet/data/finance/financeActions'
import { type DepositAddress } from '@/wallet/data/finance/FinanceAPI'

/** The address of this very asset and network, or none while it is on its way: never that of the one before. */
export function useDepositAddress(currency: string, gate: string | undefined): DepositAddress | undefined {
  const dispatch = useAppDispatch()
  const { errorAlert } = useError()
  const [loaded, setLoaded] = useState<{ currency: string; gate?: string; address: DepositAddress }>()

  const whenInFront = useWhenInFront()
  // A counter in the effect's dependencies: raising it repeats the request for an unchanged pair.
  const [attempt, setAttempt] = useState(0)
  useMaintenanceEnd(() => setAttempt(attempt + 1))

  const fail = useEffectEvent((error: unknown) => {
    // An unknown currency raises no alert here; any other failure is shown, and closing it leads
    // back.
    if (!getError(error).is('currency_not_found')) errorAlert(error, () => whenInFront(navigateToBack))
  })

  useEffect(() => {
    let wanted = true
    const request = gate
      ? dispatch(getCryptoDepositAddressWithGate({ currency, gate }))
      : dispatch(getCryptoDepositAddress(currency))
    request.unwrap().then(
      (address) => wanted && setLoaded({ currency, gate, address }),
      (error: unknown) => wanted && fail(error),
    )
    // Aborting makes the pending promise reject, so wanted is cleared first; otherwise a mere
    // change of network would raise an error alert.
    return () => {
      wanted = false
      request.abort()
    }
  }, [dispatch, currency, gate, attempt])

  // With "tron" loaded and "ethereum" now asked for, this gives nothing in that same render,
  // before the effect has even run.
  return loaded?.currency === currency && loaded.gate === gate ? loaded.address : undefined
}
