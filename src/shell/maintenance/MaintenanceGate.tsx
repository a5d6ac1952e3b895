import type { ReactNode } from 'react'

import { useMaintenanceRecovery } from '@/core/api/useMaintenanceRecovery'
import { useAppSelector } from '@/core/state'

import { MaintenanceScreen } from './MaintenanceScreen'

/** While the service is being worked on, a notice stands in place of all screens. It leaves by itself. */
export function MaintenanceGate({ children }: { children: ReactNode }) {
  useMaintenanceRecovery()
  const active = useAppSelector((state) => state.applicationStore.maintenance.active)
  return active ? <MaintenanceScreen /> : children
}
