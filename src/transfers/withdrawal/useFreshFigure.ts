import { useState } from 'react'

import { isConnectionError } from '@/core/errors'
import { usePollWhileFocused } from '@/core/hooks/usePollWhileFocused'

/** Until a figure is asked for again that has failed for want of a connection. */
const RECONNECT_MS = 3000

/** Keeps what a withdrawal goes by fresh while its form is in front. `ask` never rejects: it gives its failure. */
export function useFreshFigure(ask: () => Promise<unknown>): void {
  // Whoever comes back without a connection would otherwise send by the old figure for another minute.
  const [disconnected, setDisconnected] = useState(false)
  usePollWhileFocused(async () => setDisconnected(isConnectionError(await ask())), {
    intervalMs: disconnected ? RECONNECT_MS : undefined,
  })
}
