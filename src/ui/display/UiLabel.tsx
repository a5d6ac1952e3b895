import type { ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'

import { UiText } from '@/ui/text/UiText'
import { useTheme } from '@/ui/theme/useTheme'

export interface UiLabelProps {
  children: ReactNode
  contentLeft?: ReactNode
  color?: 'green' | 'black' | 'yellow' | 'red'
  borderRadius?: number
  textSize?: number
  styles?: StyleProp<ViewStyle>
}

const backgrounds = {
  green: 'labelStatusGreenBg',
  black: 'labelBlackBg',
  yellow: 'labelStatusYellowBg',
  red: 'labelStatusRedBg',
} as const

export function UiLabel({
  children,
  contentLeft,
  color = 'green',
  borderRadius = 25,
  textSize = 10,
  styles: extraStyle,
}: UiLabelProps) {
  const { colors } = useTheme()

  return (
    <View style={[styles.pill, { borderRadius, backgroundColor: colors[backgrounds[color]] }, extraStyle]}>
      {contentLeft}
      <UiText uppercase size={textSize} color="labelTextColor" numberOfLines={1}>
        {children}
      </UiText>
    </View>
  )
}

const styles = StyleSheet.create({
  pill: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', padding: 4 },
})
