/*
 * Picks one of two eye icons by `open` and keeps no state: its owner decides which one shows.
 */
import { Icon } from '@/ui/icons/Icon'
import type { Color } from '@/ui/theme/theme'

export interface UiEyeIconProps {
  /** What it stands for is shown. */
  open: boolean
  size?: number
  color?: Color
}

export function UiEyeIcon({ open, size = 24.4, color = 'inputsPlaceholder' }: UiEyeIconProps) {
  return <Icon name={open ? 'eye' : 'eye-off'} size={size} color={color} strokeWidth={2} />
}
