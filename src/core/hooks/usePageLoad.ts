import { useState } from 'react'

import { useFirstLoad } from './useFirstLoad'

export interface PageLoad {
  state: 'loading' | 'ready' | 'failed'
  retry: () => unknown
}

/** Asks for what a page can't be drawn without. `load` shows its own failures, and then gives null or false. */
export function usePageLoad(load: () => Promise<NonNullable<unknown> | null>): PageLoad {
  const [state, setState] = useState<PageLoad['state']>('loading')

  async function attempt() {
    if (state === 'ready') return
    setState('loading')
    const outcome = (await load()) ? 'ready' : 'failed'
    // The end of maintenance may have begun another attempt: the late failure of this one takes no page away.
    setState((now) => (now === 'ready' ? now : outcome))
  }
  useFirstLoad(attempt)

  return { state, retry: attempt }
}
