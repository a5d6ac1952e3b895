import { useState } from 'react'

import { useFirstLoad } from '@/core/hooks/useFirstLoad'

export interface PageLoad {
  state: 'loading' | 'ready' | 'failed'
  retry: () => unknown
}

/** Asks for what a page can't be drawn without. `load` shows its own failures, and then gives null or false. */
export function usePageLoad(load: () => Promise<unknown>): PageLoad {
  const [state, setState] = useState<PageLoad['state']>('loading')

  async function attempt() {
    if (state === 'ready') return
    setState('loading')
    setState((await load()) ? 'ready' : 'failed')
  }
  useFirstLoad(attempt)

  return { state, retry: attempt }
}
