import { useRef, useState } from 'react'

import { answersInOrder } from '@/core/answersInOrder'
import { useIsMounted } from '@/core/hooks/useIsMounted'
import { useAppDispatch } from '@/core/state'
import { fetchBalance, getWithdrawalLimit } from '@/wallet/data/finance/financeActions'

import { useFreshFigure } from './useFreshFigure'
import { isWithdrawalLimitReached } from '../data/isWithdrawalLimitReached'

interface Options {
  /** Judges the asset once it is fresh in the store; false ends it there. */
  goesOn?: () => boolean
  onError: (error: unknown) => void
}

/**
 * Refreshes an asset with its balance, then asks for the limit, for as long as the form is in front. A limit that is not
 * known counts as not used up.
 */
export function useWithdrawalLimit(code: string, { goesOn = () => true, onError }: Options) {
  const dispatch = useAppDispatch()
  const isMounted = useIsMounted()
  const [isLimitReached, setIsLimitReached] = useState(false)
  const [ask] = useState(answersInOrder)

  const refresh = async () => {
    await dispatch(fetchBalance(code)).unwrap()
    if (!isMounted() || !goesOn()) return
    const isNews = ask()
    const limit = await dispatch(getWithdrawalLimit(code)).unwrap()
    if (isNews()) setIsLimitReached(isWithdrawalLimitReached(limit))
  }
  const loads = useRef(0)
  /** Gives its failure, if there is one. */
  function load(quietly = false): Promise<unknown> {
    const before = loads.current
    return refresh().then(
      () => void (loads.current += 1),
      (error: unknown) => {
        // Whoever has come back meanwhile has got later answers.
        if (!quietly && isMounted() && loads.current === before) onError(error)
        return error
      },
    )
  }

  // What is asked for again fails quietly.
  useFreshFigure(load)

  return { isLimitReached, reload: () => load() }
}
