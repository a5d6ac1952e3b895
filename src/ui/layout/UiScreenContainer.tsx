import type { ReactNode } from 'react'
import { View, type StyleProp, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { keyboard } from '@/device/keyboard'
import { resolveColor, type Color } from '@/ui/theme/theme'
import { flex1 } from '@/ui/theme/tokens'
import { useTheme } from '@/ui/theme/useTheme'

import { contentColumn } from './contentWidth'
import { UiRow, type UiRowProps } from './UiRow'
import { useKeyboardState } from '../keyboard/useKeyboardState'

interface UiScreenContainerProps {
  children?: ReactNode
  /** Keeps clear of the safe areas above and below. */
  safeArea?: boolean
  /** A tap beside the controls puts the keyboard away. */
  keyHidden?: boolean
  /** The screen sees to its keyboard itself. */
  keyboardDismiss?: boolean
  backgroundColor?: Color
  style?: StyleProp<ViewStyle>
  testID?: string
}

export function UiScreenContainer({
  children,
  safeArea = false,
  keyHidden = true,
  keyboardDismiss = false,
  backgroundColor,
  style,
  testID,
}: UiScreenContainerProps) {
  const insets = useSafeAreaInsets()
  const theme = useTheme()
  const { isKeyboardVisible } = useKeyboardState()
  const catchesTaps = isKeyboardVisible && keyHidden && !keyboardDismiss

  // A responder, not a button: only taps that no control takes come here, and screen readers see nothing.
  return (
    <View
      style={[
        flex1,
        { backgroundColor: backgroundColor && resolveColor(theme, backgroundColor) },
        safeArea && { paddingTop: insets.top, paddingBottom: insets.bottom },
      ]}
      onStartShouldSetResponder={() => catchesTaps}
      onResponderRelease={keyboard.dismiss}
      testID={testID}
    >
      <View style={[flex1, style]}>{children}</View>
    </View>
  )
}

function ContentRow({ styleContainer, ...rowProps }: UiRowProps) {
  return <UiRow {...rowProps} styleContainer={[contentColumn, styleContainer]} />
}

UiScreenContainer.ContentRow = ContentRow
