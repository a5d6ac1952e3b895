/*
 * Draws a round dot, 8 across, in the theme's colour; screen readers pass over it.
 */
import { View } from 'react-native'

import { useTheme } from '@/ui/theme/useTheme'

export function UiUnorderedListBullet() {
  const { colors } = useTheme()
  return (
    <View
      aria-hidden
      style={{ width: 8, height: 8, borderRadius: 4, backgroundColor: colors.unorderedListBullet }}
    />
  )
}
