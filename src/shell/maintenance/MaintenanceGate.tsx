import type { ReactNode } from 'react'
import { View, type ViewStyle } from 'react-native'

import { MaintenanceContext } from '@/core/api/useMaintenanceEnd'
import { useMaintenanceRecovery } from '@/core/api/useMaintenanceRecovery'
import { useAppSelector } from '@/core/state'
import { flex1 } from '@/ui/theme/tokens'

import { MaintenanceScreen } from './MaintenanceScreen'

/**
 * While the service is being worked on, a notice stands in place of all screens. It leaves by itself, and the user
 * goes on where they were, with everything that they had filled in. No screen is in focus meanwhile: polls rest,
 * and at the end the one in front loads as if the user had come back to it.
 */
export function MaintenanceGate({ children }: { children: ReactNode }) {
  useMaintenanceRecovery()
  const active = useAppSelector((state) => state.applicationStore.maintenance.active)
  return (
    <>
      <MaintenanceContext value={active}>
        <View
          importantForAccessibility={active ? 'no-hide-descendants' : 'auto'}
          style={active ? hidden : flex1}
        >
          {children}
        </View>
      </MaintenanceContext>
      {active && <MaintenanceScreen />}
    </>
  )
}

// They keep their size: an open sheet without one would fall in from the top afterwards. Only browsers know the
// visibility, and take the keyboard's focus away with it.
const hidden: ViewStyle & { visibility: string } = {
  position: 'absolute',
  inset: 0,
  opacity: 0,
  pointerEvents: 'none',
  visibility: 'hidden',
}
