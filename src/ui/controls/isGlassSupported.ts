/*
 * True only when both checks of the glass library pass.
 */
import { isGlassEffectAPIAvailable, isLiquidGlassAvailable } from 'expo-glass-effect'

export function isGlassSupported(): boolean {
  return isLiquidGlassAvailable() && isGlassEffectAPIAvailable()
}
