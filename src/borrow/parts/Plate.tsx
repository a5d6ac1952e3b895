import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

import { type Color, resolveColor } from '@/ui/theme/theme'
import { useTheme } from '@/ui/theme/useTheme'

interface PlateProps {
  children: ReactNode
  backgroundColor?: Color
  style?: StyleProp<ViewStyle>
}

/** A card on the ground of a page. */
export function Plate({ children, backgroundColor = 'itemColor', style }: PlateProps) {
  const theme = useTheme()
  return (
    <View style={[styles.plate, { backgroundColor: resolveColor(theme, backgroundColor) }, style]}>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({ plate: { borderRadius: 16, overflow: 'hidden' } })
