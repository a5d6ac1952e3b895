import { useEffect, useEffectEvent, useRef } from 'react'

import { usePollWhileFocused } from '@/core/hooks/usePollWhileFocused'
import { getState, useAppDispatch, useAppSelector } from '@/core/state'

import { transfersSettled, type Figures } from './financeSlice'

const RETRY_MS = 5000

/**
 * Whether the figures may still be those from before a transfer that nobody has answered. They are read until they have
 * come, which without a connection takes a while. A form waits for that: with the old ones in sight, its user would
 * send the same money again.
 */
export function useUnsettledTransfer(figures: Figures, readFigures: () => Promise<unknown>): boolean {
  const dispatch = useAppDispatch()
  const unsettled = useAppSelector(
    ({ financeStore: { unanswered } }) => unanswered.count !== unanswered.settled[figures],
  )
  const reading = useRef(false)

  async function settle() {
    const { count, settled } = getState().financeStore.unanswered
    if (count === settled[figures] || reading.current) return
    reading.current = true
    const read = await readFigures().then(
      () => true,
      () => false,
    )
    reading.current = false
    // Another transfer may have gone unanswered meanwhile: these figures say nothing of that one.
    if (read) dispatch(transfersSettled({ figures, count }))
  }

  usePollWhileFocused(settle, { intervalMs: RETRY_MS })
  const settleAtOnce = useEffectEvent(settle)
  useEffect(() => void settleAtOnce(), [unsettled])
  return unsettled
}
