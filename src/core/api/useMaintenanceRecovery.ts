import { useEffect, useRef } from 'react'

import { setMaintenance } from '../applicationSlice'
import { config } from '../config'
import { useAppDispatch, useAppSelector } from '../state'
import { httpClient } from './httpClient'
import { isMaintenanceBody } from './maintenance'

const PROBE_INTERVAL_MS = 30_000
const PROBE_TIMEOUT_MS = 15_000

/** Any answer but the maintenance body will do, a refusal too. */
async function isServiceBack(): Promise<boolean> {
  try {
    const { data } = await httpClient.get(`${config().baseURL}/account/next/initialize`, {
      timeout: PROBE_TIMEOUT_MS,
      validateStatus: () => true,
    })
    return !isMaintenanceBody(data)
  } catch {
    return false
  }
}

/** While the service is being worked on, asks it again and again, and ends the maintenance screen by itself. */
export function useMaintenanceRecovery(): void {
  const active = useAppSelector((state) => state.applicationStore.maintenance.active)
  const dispatch = useAppDispatch()
  const endedAt = useRef(-Infinity)

  useEffect(() => {
    if (!active) return undefined
    let watching = true
    const probe = async () => {
      const back = await isServiceBack()
      if (back && watching) dispatch(setMaintenance({ active: false }))
    }
    // Back so soon, only a part of the service is away, of which the probe knows nothing. With a probe at once,
    // the notice and the screens' requests would take turns without a rest.
    if (performance.now() - endedAt.current > PROBE_INTERVAL_MS) void probe()
    const timer = setInterval(() => void probe(), PROBE_INTERVAL_MS)
    return () => {
      watching = false
      clearInterval(timer)
      endedAt.current = performance.now()
    }
  }, [active, dispatch])
}
