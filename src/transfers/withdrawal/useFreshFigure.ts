import { useRef, useState } from 'react'

import { isConnectionError } from '@/core/errors'
import { usePollWhileFocused } from '@/core/hooks/usePollWhileFocused'

/** Until a figure is asked for again that has failed for want of a connection. */
const RECONNECT_MS = 3000

/**
 * Keeps what a withdrawal goes by fresh while its form is in front. `ask` never rejects: it gives its failure. It is
 * told whether this is a later time than the first.
 */
export function useFreshFigure(ask: (again: boolean) => Promise<unknown>): void {
  const opened = useRef(false)
  // Whoever comes back without a connection would otherwise send by the old figure for another minute.
  const [disconnected, setDisconnected] = useState(false)
  async function refresh() {
    const again = opened.current
    opened.current = true
    setDisconnected(isConnectionError(await ask(again)))
  }
  usePollWhileFocused(refresh, { intervalMs: disconnected ? RECONNECT_MS : undefined })
}
