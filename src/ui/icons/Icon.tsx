import { createElement } from 'react'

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

const isOwnIcon = (name: IconName): name is keyof typeof ownIcons => name in ownIcons

/** An icon is never read out: what it means stands in a text or in the label of its control. */
export function Icon({
  name,
  size = 24,
  color = 'primary',
  fill,
  strokeWidth = size > 24 ? 1.5 : 2,
}: IconProps) {
  const theme = useTheme()
  const common = { 'aria-hidden': true, style: rigid, color: resolveColor(theme, color) }

  if (isOwnIcon(name))
    return createElement(ownIcons[name]().default, { ...common, width: size, height: size })
  return createElement(lineIcons[name]().default, {
    ...common,
    size,
    fill: fill === undefined ? 'none' : resolveColor(theme, fill),
    strokeWidth,
  })
}
