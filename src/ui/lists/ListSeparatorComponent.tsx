/*
 * Draws a horizontal line as a filled View inside another one that holds the space at its ends.
 */
import { View } from 'react-native'

import { resolveColor, type Color } from '@/ui/theme/theme'
import { useTheme } from '@/ui/theme/useTheme'

interface ListSeparatorComponentProps {
  /** Thickness of the line */
  offset?: number
  color?: Color
  /** Space at both ends of the line */
  inset?: number
  /** Behind the ends */
  backgroundColor?: Color
}

/**
 * Without a color the line is transparent: it still takes up its thickness, and backgroundColor
 * shows through it.
 */
export function ListSeparatorComponent({
  offset = 1,
  color = 'transparent',
  inset = 0,
  backgroundColor,
}: ListSeparatorComponentProps) {
  const theme = useTheme()
  return (
    <View
      style={{
        paddingHorizontal: inset,
        backgroundColor: backgroundColor && resolveColor(theme, backgroundColor),
      }}
    >
      <View style={{ height: offset, backgroundColor: resolveColor(theme, color) }} />
    </View>
  )
}
