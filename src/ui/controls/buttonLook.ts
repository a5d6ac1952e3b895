/*
 * Turns the size and type of a button into measures and theme colours, so that plain and toggle
 * buttons look alike.
 */
import type { Theme } from '@/ui/theme/theme'

export type ButtonType = 'primary' | 'secondary'
export type ButtonSize = 'small' | 'medium' | 'large'

const heights = { small: 32, medium: 44, large: 56 }

/** Measures by size; anything but the three sizes is a medium button. */
export function buttonMeasures(size: ButtonSize = 'medium') {
  const height = heights[size] ?? heights.medium
  return { height, text: size === 'small' ? 12 : 16 }
}

export function buttonColors({ colors }: Theme, type: ButtonType = 'primary') {
  // Any type but 'secondary' ends in the primary colours, just as an unknown size ends in the
  // medium height.
  return type === 'secondary'
    ? { resting: colors.secondaryButton, pressed: colors.pressedSecondaryButton, label: colors.text }
    : { resting: colors.primaryButton, pressed: colors.pressedPrimaryButton, label: colors.lightText }
}
