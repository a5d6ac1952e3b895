import { createContext, use, useEffect, useEffectEvent, useRef } from 'react'

/** Whether the maintenance screen stands in place of all others. */
export const MaintenanceContext = createContext(false)

/**
 * For what is loaded only once, and may have been refused by maintenance. What is loaded on coming into focus needs
 * nothing: the end of maintenance counts as that.
 */
export function useMaintenanceEnd(reload: () => unknown): void {
  const active = use(MaintenanceContext)
  const wasActive = useRef(active)
  const onEnd = useEffectEvent(() => void reload())
  useEffect(() => {
    if (wasActive.current && !active) onEnd()
    wasActive.current = active
  }, [active])
}
