// eslint-disable-next-line no-restricted-imports -- All others ask here.
import { useIsFocused } from 'expo-router'
import { use } from 'react'

import { MaintenanceContext } from '../api/useMaintenanceEnd'

/** Whether this screen is the one in front: no other lies over it, nor the maintenance notice over all. */
export function useIsInFront(): boolean {
  const focused = useIsFocused()
  const underMaintenance = use(MaintenanceContext)
  return focused && !underMaintenance
}
