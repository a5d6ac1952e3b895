import { StyleSheet, View } from 'react-native'

import { UiText } from '@/ui/text/UiText'
import { resolveColor, type Color } from '@/ui/theme/theme'
import { useTheme } from '@/ui/theme/useTheme'

export type StatusType = 'success' | 'error' | 'error-light' | 'warning' | 'info'

export interface UiStatusProps {
  status: string
  type?: StatusType
  size?: 'xs' | 's' | 'm'
  /** Each member given wins over size and type. */
  stylesConfig?: {
    backgroundColor?: Color
    textColor?: Color
    borderRadius?: number
    textSize?: number
    offsetTop?: number
    offsetBottom?: number
    offsetLeft?: number
    offsetRight?: number
  }
}

const sizes = {
  xs: { textSize: 10, offset: 3 },
  s: { textSize: 12, offset: 2 },
  m: { textSize: 14, offset: 2 },
}

const types = {
  success: { backgroundColor: 'labelStatusGreenBg', textColor: 'labelTextColor' },
  error: { backgroundColor: 'labelStatusRedBg', textColor: 'labelTextColor' },
  'error-light': { backgroundColor: 'labelErrorLight', textColor: 'textError' },
  warning: { backgroundColor: 'labelStatusYellowBg', textColor: 'text' },
  info: { backgroundColor: 'textGray', textColor: 'labelTextColor' },
} as const

export function UiStatus({ status, type = 'info', size = 'xs', stylesConfig = {} }: UiStatusProps) {
  const theme = useTheme()
  const { offset, textSize } = sizes[size]
  const look = types[type]
  const fontSize = stylesConfig.textSize ?? textSize

  return (
    <View
      style={[
        styles.pill,
        {
          backgroundColor: resolveColor(theme, stylesConfig.backgroundColor ?? look.backgroundColor),
          borderRadius: stylesConfig.borderRadius ?? 10,
          paddingTop: stylesConfig.offsetTop ?? offset,
          paddingBottom: stylesConfig.offsetBottom ?? offset,
          paddingLeft: stylesConfig.offsetLeft ?? 8,
          paddingRight: stylesConfig.offsetRight ?? 8,
        },
      ]}
    >
      <UiText
        uppercase
        numberOfLines={1}
        size={fontSize}
        lineHeight={fontSize}
        color={stylesConfig.textColor ?? look.textColor}
      >
        {status}
      </UiText>
    </View>
  )
}

const styles = StyleSheet.create({
  pill: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
})
