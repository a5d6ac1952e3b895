import { StyleSheet } from 'react-native'
import QRCode from 'react-native-qrcode-svg'

import { UiTouchable } from '@/ui/controls/UiTouchable'
import { useTheme } from '@/ui/theme/useTheme'

export interface UiQRCodeProps {
  value: string
  size?: number
  onPress?: () => void
  /** What a press does. */
  'aria-label'?: string
  testID?: string
}

export function UiQRCode({ value, size = 160, onPress, 'aria-label': label, testID }: UiQRCodeProps) {
  const { colors } = useTheme()

  return (
    <UiTouchable
      role="button"
      aria-label={label}
      onPress={onPress}
      testID={testID}
      style={[styles.box, { backgroundColor: colors.qrWrapperBackground }]}
    >
      {value !== '' && <QRCode value={value} size={size} />}
    </UiTouchable>
  )
}

const styles = StyleSheet.create({
  box: { width: 192, height: 192, borderRadius: 16, alignItems: 'center', justifyContent: 'center' },
})
