import { useState } from 'react'

import { useFirstLoad } from '@/core/hooks/useFirstLoad'

export type SegmentLoad = 'awaited' | 'failed' | 'loaded'

/**
 * Loads what a segment lists, and again on request. `load` gives null when it fails: until it has succeeded once,
 * nobody knows that there is nothing to list.
 */
export function useSegmentLoad(load: () => Promise<unknown>) {
  const [state, setState] = useState<SegmentLoad>('awaited')

  const reload = async () => {
    setState((before) => (before === 'failed' ? 'awaited' : before))
    const answer = await load()
    setState((before) => (answer === null && before !== 'loaded' ? 'failed' : 'loaded'))
  }
  useFirstLoad(reload)

  return { state, reload }
}
