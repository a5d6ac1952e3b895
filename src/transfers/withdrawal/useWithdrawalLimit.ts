import { useEffect, useEffectEvent, useState } from 'react'

import { useMaintenanceEnd } from '@/core/api/useMaintenanceEnd'
import { useIsMounted } from '@/core/hooks/useIsMounted'
import { useAppDispatch } from '@/core/state'
import { fetchBalance, getWithdrawalLimit } from '@/wallet/data/finance/financeActions'

import { isWithdrawalLimitReached } from '../data/isWithdrawalLimitReached'

interface Options {
  /** Judges the asset once it is fresh in the store; false ends it there. */
  goesOn?: () => boolean
  onError: (error: unknown) => void
}

/** Refreshes an asset with its balance, then asks for the limit. One that is not known counts as not used up. */
export function useWithdrawalLimit(code: string, { goesOn = () => true, onError }: Options) {
  const dispatch = useAppDispatch()
  const isMounted = useIsMounted()
  const [isLimitReached, setIsLimitReached] = useState(false)

  const reload = () =>
    dispatch(fetchBalance(code))
      .unwrap()
      .then(async () => {
        if (!isMounted() || !goesOn()) return
        setIsLimitReached(isWithdrawalLimitReached(await dispatch(getWithdrawalLimit(code)).unwrap()))
      })
      .catch((error: unknown) => isMounted() && onError(error))

  const load = useEffectEvent(() => void reload())
  useEffect(() => load(), [code])
  useMaintenanceEnd(reload)

  return { isLimitReached, reload }
}
