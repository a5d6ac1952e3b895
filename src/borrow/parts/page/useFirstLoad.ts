import { useEffect, useEffectEvent, useState } from 'react'

import { useMaintenanceEnd } from '@/core/api/useMaintenanceEnd'

export interface FirstLoad {
  state: 'loading' | 'ready' | 'failed'
  retry: () => void
}

/** Asks for what a page can't be drawn without. `load` shows its own failures, and then gives null or false. */
export function useFirstLoad(load: () => Promise<unknown>): FirstLoad {
  const [state, setState] = useState<FirstLoad['state']>('loading')
  const attempt = () => void load().then((loaded) => setState(loaded ? 'ready' : 'failed'))

  const start = useEffectEvent(attempt)
  useEffect(() => start(), [])

  function retry() {
    setState('loading')
    attempt()
  }
  useMaintenanceEnd(() => {
    if (state === 'failed') retry()
  })

  return { state, retry }
}
