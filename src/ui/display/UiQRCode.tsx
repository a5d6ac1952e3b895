import { StyleSheet, View } from 'react-native'
import QRCode from 'react-native-qrcode-svg'

import { UiTouchable } from '@/ui/controls/UiTouchable'
import { useTheme } from '@/ui/theme/useTheme'

export interface UiQRCodeProps {
  value: string
  size?: number
  onPress?: () => void
  testID?: string
}

export function UiQRCode({ value, size = 160, onPress, testID }: UiQRCodeProps) {
  const { colors } = useTheme()
  const box = [styles.box, { backgroundColor: colors.qrWrapperBackground }]
  const code = value ? <QRCode value={value} size={size} /> : null

  if (!onPress) {
    return (
      <View testID={testID} style={box}>
        {code}
      </View>
    )
  }
  return (
    <UiTouchable role="button" onPress={onPress} testID={testID} style={box}>
      {code}
    </UiTouchable>
  )
}

const styles = StyleSheet.create({
  box: { width: 192, height: 192, borderRadius: 16, alignItems: 'center', justifyContent: 'center' },
})
