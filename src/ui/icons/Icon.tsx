import { resolveColor, type Color } from '@/ui/theme/theme'
import { useTheme } from '@/ui/theme/useTheme'

import { lineIcons, ownIcons, type IconName } from './icons'

export interface IconProps {
  name: IconName
  size?: number
  color?: Color
  /** Fills the closed shapes of a line icon. */
  fill?: Color
  strokeWidth?: number
}

/** A browser would squeeze it to make room for a long label. */
const rigid = { flexShrink: 0 }

/** An icon is never read out: what it means stands in a text or in the label of its control. */
export function Icon({
  name,
  size = 24,
  color = 'primary',
  fill,
  strokeWidth = size > 24 ? 1.5 : 2,
}: IconProps) {
  const theme = useTheme()
  const line = resolveColor(theme, color)

  if (name in ownIcons) {
    const OwnIcon = ownIcons[name as keyof typeof ownIcons]
    return <OwnIcon width={size} height={size} color={line} style={rigid} aria-hidden />
  }
  const LineIcon = lineIcons[name as keyof typeof lineIcons]
  return (
    <LineIcon
      aria-hidden
      style={rigid}
      size={size}
      color={line}
      fill={fill === undefined ? 'none' : resolveColor(theme, fill)}
      strokeWidth={strokeWidth}
    />
  )
}
