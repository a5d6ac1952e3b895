import type { ReactNode } from 'react'
import { KeyboardAvoidingView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { isAndroid } from '@/core/platform'
import { keyboard } from '@/device/keyboard'
import { flex1 } from '@/ui/theme/tokens'

import { UI_SCREEN_CONTENT_MAX_WIDTH } from './contentWidth'
import { useHeaderOffset } from './screenOffsets'
import { UiRow, type UiRowProps } from './UiRow'
import { useKeyboardState } from './useKeyboardState'

interface UiScreenContainerProps {
  children?: ReactNode
  /** Keeps clear of the safe areas above and below. */
  safeArea?: boolean
  /** A tap beside the controls puts the keyboard away. */
  keyHidden?: boolean
  /** The screen sees to its keyboard itself. */
  keyboardDismiss?: boolean
  keyboardAvoidingView?: boolean
  keyboardVerticalOffset?: number
  backgroundColor?: string
  style?: StyleProp<ViewStyle>
  testID?: string
}

export function UiScreenContainer({
  children,
  safeArea = false,
  keyHidden = true,
  keyboardDismiss = false,
  keyboardAvoidingView = false,
  keyboardVerticalOffset,
  backgroundColor,
  style,
  testID,
}: UiScreenContainerProps) {
  const insets = useSafeAreaInsets()
  const headerOffset = useHeaderOffset()
  const { isKeyboardVisible } = useKeyboardState()
  const catchesTaps = isKeyboardVisible && keyHidden && !keyboardDismiss

  // A responder, not a button: only taps that no control takes come here, and screen readers see nothing.
  return (
    <View
      style={[
        flex1,
        { backgroundColor },
        safeArea && { paddingTop: insets.top, paddingBottom: insets.bottom },
      ]}
      onStartShouldSetResponder={() => catchesTaps}
      onResponderRelease={keyboard.dismiss}
      testID={testID}
    >
      <KeyboardAvoidingView
        behavior={isAndroid ? 'height' : 'padding'}
        enabled={keyboardAvoidingView}
        keyboardVerticalOffset={keyboardVerticalOffset ?? headerOffset}
        style={flex1}
      >
        <View style={[flex1, style]}>{children}</View>
      </KeyboardAvoidingView>
    </View>
  )
}

function ContentRow({ styleContainer, ...rowProps }: UiRowProps) {
  return <UiRow {...rowProps} styleContainer={[styles.column, styleContainer]} />
}

UiScreenContainer.ContentRow = ContentRow

const styles = StyleSheet.create({
  column: { width: '100%', maxWidth: UI_SCREEN_CONTENT_MAX_WIDTH, marginHorizontal: 'auto' },
})
