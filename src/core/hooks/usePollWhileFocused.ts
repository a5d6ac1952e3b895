import { useEffect, useEffectEvent } from 'react'

import { appState } from '@/device/appState'

import { useIsInFront } from './useIsInFront'

interface PollOptions {
  intervalMs?: number
  /** Whether coming into focus already calls, or only the interval. */
  fetchOnFocus?: boolean
}

/**
 * Keeps a screen fresh while it is in front: calls at a fixed interval, never in the background, and at once
 * when the app returns. The callback handles its own failures.
 */
export function usePollWhileFocused(
  callback: () => unknown,
  { intervalMs = 60_000, fetchOnFocus = true }: PollOptions = {},
): void {
  const focused = useIsInFront()
  const refresh = useEffectEvent(() => void callback())

  useEffect(() => {
    if (!focused) return undefined

    let timer: ReturnType<typeof setInterval>
    const start = () => {
      timer = setInterval(() => refresh(), intervalMs)
    }
    if (fetchOnFocus) refresh()
    start()
    const stopListening = appState.onChange((state) => {
      clearInterval(timer)
      if (state !== 'active') return
      refresh()
      start()
    })
    return () => {
      clearInterval(timer)
      stopListening()
    }
  }, [focused, intervalMs, fetchOnFocus])
}
