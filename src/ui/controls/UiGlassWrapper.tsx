/*
 * Sets its children on an interactive, tinted glass view with rounded corners, or gives them back
 * with no view around them when `enabled` is false.
 */
import { GlassView } from 'expo-glass-effect'
import type { ReactNode } from 'react'

interface UiGlassWrapperProps {
  enabled: boolean
  tintColor: string
  borderRadius: number
  children: ReactNode
}

export function UiGlassWrapper({ enabled, tintColor, borderRadius, children }: UiGlassWrapperProps) {
  if (!enabled) return children
  return (
    <GlassView isInteractive tintColor={tintColor} style={{ borderRadius }}>
      {children}
    </GlassView>
  )
}
