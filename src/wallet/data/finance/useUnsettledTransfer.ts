import { useEffect, useEffectEvent, useRef } from 'react'

import { usePollWhileFocused } from '@/core/hooks/usePollWhileFocused'
import { waitAtMost } from '@/core/platform'
import { getState, useAppDispatch, useAppSelector } from '@/core/state'
import type { RootState } from '@/store'

import { transfersSettled, type Figures } from './financeSlice'

const RETRY_MS = 5000

/**
 * Whether the figures may still be those from before a transfer that nobody has answered. They are read until they have
 * come, which without a connection takes a while. A form waits for that: with the old ones in sight, its user would
 * send the same money again.
 */
export function useUnsettledTransfer(
  figures: Figures,
  readFigures: () => Promise<unknown>,
  fromWallet = false,
): boolean {
  const dispatch = useAppDispatch()
  // All else has been read in this run before its form opens: only balances are remembered from the last one.
  const decisive = fromWallet ? [figures, 'balances' as const] : [figures]
  const isUnsettled = ({ financeStore: { unanswered } }: RootState) =>
    decisive.some((kind) => unanswered.settled[kind] < unanswered.count)
  const unsettled = useAppSelector(isUnsettled)
  const reading = useRef(false)

  async function settle() {
    if (!isUnsettled(getState()) || reading.current) return
    // Another transfer may go unanswered meanwhile: these figures say nothing of that one.
    const { count } = getState().financeStore.unanswered
    reading.current = true
    const read = readFigures().then(() => dispatch(transfersSettled({ figures, count })))
    // One that hangs holds up no other: the connection may be back.
    await waitAtMost(RETRY_MS, read).catch(() => {})
    reading.current = false
  }

  usePollWhileFocused(settle, { intervalMs: RETRY_MS })
  const settleAtOnce = useEffectEvent(settle)
  useEffect(() => void settleAtOnce(), [unsettled])
  return unsettled
}
