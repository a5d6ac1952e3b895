import { useEffect, useEffectEvent, useState } from 'react'

import { useMaintenanceEnd } from '../api/useMaintenanceEnd'

/** Loads when the caller appears, and again after maintenance. True once the first load has ended, however it went. */
export function useFirstLoad(load: () => Promise<unknown>): boolean {
  const [loaded, setLoaded] = useState(false)
  const start = useEffectEvent(() => void load().finally(() => setLoaded(true)))
  useEffect(() => start(), [])
  useMaintenanceEnd(load)
  return loaded
}
